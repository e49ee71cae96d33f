namespace VIDA;

/// <summary>A window that lists goods.</summary>
public abstract class ShopGoodsList : Component
{
    public GameObject? ItemParent, ItemTemplate;

    protected abstract IEnumerable<(string Iname, EShopItemType Kind, int Num)> Goods { get; }

    public void Refresh()
    {
        ItemTemplate.Repeat(Goods.Where(static thing => ShopGoods.NameOf(thing.Iname, thing.Kind) is not null), static (row, thing) =>
        {
            var card = ShopGoods.Bind(row, thing.Iname, thing.Kind, thing.Num);
            row.Get<ShopGoodsEntry>()?.SetShopItemInfo(thing.Kind, ShopGoods.NameOf(thing.Iname, thing.Kind)!, thing.Num, card);
        }, ItemParent.OrNull()?.Transform);
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(ItemTemplate, false);
        Refresh();
    }
}

public abstract class ShopGoodsEntry : Component
{
    public Label? Amount, NameText;
    public GameObject? ItemIcon, ArtifactIcon;
    public ConceptCardIcon? m_ConceptCardIcon;

    public void SetShopItemInfo(EShopItemType kind, string name, int amount, ConceptCardData? card)
    {
        GameUtility.SetGameObjectActive(ItemIcon, kind is not (EShopItemType.Artifact or EShopItemType.ConceptCard));
        GameUtility.SetGameObjectActive(ArtifactIcon, kind == EShopItemType.Artifact);
        GameUtility.SetGameObjectActive(m_ConceptCardIcon, kind == EShopItemType.ConceptCard);
        if (card != null) m_ConceptCardIcon.OrNull()?.Setup(card);
        GameUtility.SetText(Amount, amount);
        GameUtility.SetText(NameText, name);
    }
}

/// <summary>What a bought set held, or the artifact that was bought.</summary>
public class ShopGiftWindow : ShopGoodsList
{
    protected virtual IEnumerable<ShopItem>? Offers => GameManager.Instance.Player.GetShopData(GlobalVars.ShopType)?.items;

    protected override IEnumerable<(string Iname, EShopItemType Kind, int Num)> Goods => Offers?.FirstOrDefault(static offer => offer.id == GlobalVars.ShopBuyIndex) switch
    {
        { IsArtifact: true } offer => [(offer.iname, EShopItemType.Artifact, offer.num * GlobalVars.ShopBuyAmount)],
        { children: { } contents } => contents.Select(static thing => (thing.iname, ShopGoods.KindOf(thing), thing.num * GlobalVars.ShopBuyAmount)),
        _ => [],
    };
}

public class LimitedShopGiftWindow : ShopGiftWindow
{
    protected override IEnumerable<ShopItem> Offers => GameManager.Instance.Player.GetLimitedShopData().items;
}

public class EventShopGiftWindow : ShopGiftWindow
{
    protected override IEnumerable<ShopItem> Offers => GameManager.Instance.Player.GetEventShopData().items;
}

/// <summary>The offers that are about to end.</summary>
public class ShopTimeOutWindow : ShopGoodsList
{
    protected override IEnumerable<(string Iname, EShopItemType Kind, int Num)> Goods =>
        (GlobalVars.TimeOutShopItems ?? []).Select(static offer => (offer.iname, offer.shopItemType, offer.num));
}

public class ShopGiftItem : ShopGoodsEntry;

public class LimitedShopGiftItem : ShopGoodsEntry;

public class EventShopGiftItem : ShopGoodsEntry;

public class ShopTimeOutItem : ShopGoodsEntry;
