namespace VIDA;

/// <summary>Shows a shop's offers, a row each, and tells which one was chosen. Rows are used again by their place.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PIN_OUT_ITEM, "アイテム選択単品", PinTypes.Output, 100)]
[Pin(PIN_OUT_SET, "アイテム選択セット", PinTypes.Output, 101)]
[Pin(PIN_OUT_UPDATE, "アイテム更新", PinTypes.Output, 102)]
[Pin(PIN_OUT_ARTIFACT, "武具選択単品", PinTypes.Output, 103)]
public abstract class ShopShelves : ShopPanel
{
    public const int PIN_IN_REFRESH = 1, PIN_OUT_ITEM = 100, PIN_OUT_SET = 101, PIN_OUT_UPDATE = 102, PIN_OUT_ARTIFACT = 103;

    public RectTransform? ItemLayoutParent;
    public GameObject? ItemTemplate;
    public Button? BtnUpdated;
    public Label? TxtTitle, TxtUpdateTime, TxtUpdated;

    protected readonly List<GameObject> mBuyItems = new(12);

    private ShopItem?[] mOffers = [];

    /// <summary>What the player is asked about: the chosen offer, or all of them for new ones. It ends with its shop, and when others lie there.</summary>
    public Promise? Question { get; private set; }

    public override void Activated(int pinID) => Refresh();

    public abstract void Refresh();

    public virtual void OnSelect(GameObject go)
    {
        if (go.InChildren<ShopOfferRow>()?.Offer is not { } offer) return;
        GlobalVars.ShopBuyIndex = offer.id;
        Ask(() => Array.Find(mOffers, found => found?.id == offer.id) is { } now ? (now.iname, now.num, now.saleType, now.saleValue) : null);
        ActivateOutputLinks(offer.IsArtifact ? PIN_OUT_ARTIFACT : offer.IsSet ? PIN_OUT_SET : PIN_OUT_ITEM);
    }

    public virtual void OnItemUpdated()
    {
        Ask(() => (Player.GetShopUpdateCost(GlobalVars.ShopType), string.Join(' ', mOffers.Select(static offer => offer?.id))));
        ActivateOutputLinks(PIN_OUT_UPDATE);
    }

    protected override void Awake()
    {
        Show(ItemTemplate, false);
        BtnUpdated.OrNull()?.Clicked.Add(OnItemUpdated);
        Say(TxtTitle, "sys.SHOP_BUY_TITLE");
        Say(TxtUpdateTime, "sys.UPDATE_TIME");
        Say(TxtUpdated, "sys.CMD_UPDATED");
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        foreach (var row in mBuyItems) row.SetActive(false); // another shop may have been here before
    }

    /// <param name="offers">None at a place keeps its row hidden.</param>
    protected void Fill(IEnumerable<ShopItem?> offers)
    {
        mOffers = [.. offers];
        foreach (var row in mBuyItems) row.SetActive(false);
        foreach (var (i, offer) in mOffers.Index())
        {
            if (i == mBuyItems.Count) mBuyItems.Add(Objects.Copy(ItemTemplate!, ItemLayoutParent));
            if (offer == null) continue;
            var row = mBuyItems[i];
            var card = ShopGoods.Bind(row, offer);
            row.Get<ListItemEvents>()?.OnSelect = OnSelect;
            row.Get<Button>()?.Interactable = !offer.is_soldout;
            if (row.InChildren<ShopOfferRow>(inactive: true) is { } view)
            {
                view.Offer = offer;
                if (card != null) view.SetupConceptCard(card);
            }
            row.SetActive(true);
        }
        BtnUpdated.OrNull()?.Interactable = Array.Exists(mOffers, static offer => offer != null);
        ItemLayoutParent.OrNull()?.Get<RoomyGrid>()?.Fit();
    }

    private void Ask(Func<object?> terms)
    {
        Question = new(() => (GlobalVars.ShopType, terms()));
        Question.Give();
    }
}

/// <summary>The offers of a fixed shop.</summary>
[Pin(PIN_OUT_REFRESHED, "Refresh完了", PinTypes.Output, 2)]
public class ShopBuyWindow : ShopShelves
{
    public const int PIN_OUT_REFRESHED = 2;

    public GameObject? Updated, Lineup, TitleObj;

    /// <summary>When new goods come by themselves.</summary>
    public GameObject? UpdateTime;

    public override void Refresh()
    {
        if (!ItemTemplate) return;
        var shop = Player.GetShopData(GlobalVars.ShopType);
        DebugUtility.Assert(shop != null, "ショップ情報が存在しない");
        foreach (var part in (GameObject?[])[Updated, UpdateTime, Lineup]) Show(part, shop!.btn_update);
        Fill(shop!.items);
        GameParameter.UpdateAll(GameObject);
        if (GlobalVars.ShopType == EShopType.AwakePiece) GameParameter.UpdateValuesOfType(ParameterTypes.GLOBAL_PLAYER_PIECEPOINT);
        ActivateOutputLinks(PIN_OUT_REFRESHED);
    }

    protected override void Awake()
    {
        base.Awake();
        Show(TitleObj, GlobalVars.ShopType is EShopType.Normal or EShopType.Tabi or EShopType.Kimagure or EShopType.Guerrilla);
    }
}

/// <summary>The offers of a shop on a list. They may end before it does, and the player is warned in their last hour.</summary>
[Pin(PIN_OUT_TIME_OUT, "商品の期限切れ警告表示", PinTypes.Output, 104)]
public abstract class ListedShopShelves : ShopShelves
{
    public const int PIN_OUT_TIME_OUT = 104;

    private const long LastHour = 3600;

    public Label? ShopName;

    protected override void OnDestroy() => GlobalVars.TimeOutShopItems = null;

    /// <summary>Shows those that have not ended, and answers those that are about to.</summary>
    protected List<ShopItem> FillRunning(IReadOnlyList<ShopItem> offers)
    {
        long now = Network.GetServerTime();
        Fill(offers.Select(offer => offer.end != 0 && now >= offer.end ? null : offer));
        return [.. offers.Where(offer => now < offer.end && offer.end - now < LastHour)];
    }

    protected void ShowAndSaveTimeOutItem(string key, string? shop, List<ShopItem> nearbyTimeout)
    {
        GlobalVars.TimeOutShopItems = ShopTimeOuts.Announce(key, shop ?? "", nearbyTimeout);
        if (GlobalVars.TimeOutShopItems.Count > 0) ActivateOutputLinks(PIN_OUT_TIME_OUT);
    }
}
