using System.Globalization;
using Jx;

namespace VIDA;

/// <summary>What all shop screens do with goods, prices and the texts that shops send.</summary>
internal static class ShopGoods
{
    private static MasterParam Master => GameManager.Instance.MasterParam;

    public static string? NameOf(string? iname, EShopItemType kind) => kind switch
    {
        EShopItemType.Artifact => Master.GetArtifactParam(iname, false)?.name,
        EShopItemType.ConceptCard => Master.GetConceptCardParam(iname)?.name,
        _ => Master.GetItemParam(iname, false)?.name,
    };

    public static EShopItemType KindOf(Json_ShopItemDesc goods) =>
        goods.IsArtifact ? EShopItemType.Artifact : goods.IsConceptCard ? EShopItemType.ConceptCard : goods.IsItem ? EShopItemType.Item : EShopItemType.Unknown;

    /// <summary>Binds goods for the widgets of their kind, and for the tile that shows any kind. Answers the card, if it is one.</summary>
    public static ConceptCardData? Bind(GameObject to, string iname, EShopItemType kind, int num)
    {
        DataSource.Bind(to, GiftRecieveItemData.Of(iname, num), is_clear: true);
        if (NameOf(iname, kind) == null) return null;
        if (kind == EShopItemType.Artifact) DataSource.Bind(to, Master.GetArtifactParam(iname));
        if (kind is EShopItemType.Item or EShopItemType.Set)
        {
            DataSource.Bind(to, ItemData.CreateItemDataForDisplay(iname, num));
            DataSource.Bind(to, Master.GetItemParam(iname));
        }
        return kind == EShopItemType.ConceptCard ? ConceptCardData.CreateConceptCardDataForDisplay(iname) : null;
    }

    /// <summary>The same for an offer, which is bound too.</summary>
    public static ConceptCardData? Bind(GameObject to, ShopItem offer)
    {
        if (offer.shopItemType == EShopItemType.Unknown) DebugUtility.LogError($"不明な商品タイプが設定されています (shopitem.iname({offer.iname}) => {offer.shopItemType})");
        var card = Bind(to, offer.iname, offer.shopItemType, offer.num);
        DataSource.Bind(to, offer.GetType(), offer);
        return card;
    }

    public static void BindCoin(GameObject? icon, GameObject? count, string? iname)
    {
        var player = GameManager.Instance.Player;
        var param = Master.GetItemParam(iname, false);
        if (icon) DataSource.Bind(icon!, param);
        if (count) DataSource.Bind(count!, player.EventCoinList.Find(coin => coin.iname == iname) ?? new EventCoinData { param = param! });
    }

    public static ArtifactData? AsNew(ArtifactParam? artifact) => ArtifactData.CreateArtifactDataForDisplay(artifact, artifact?.rareini ?? 0);

    /// <summary>Tells what an artifact gives, the first thing that it teaches, and whether it does more together with others.</summary>
    /// <returns>The artifact as it is when it is new.</returns>
    public static ArtifactData Describe(ArtifactParam param, StatusList? status, GameObject? ability, Button? sets)
    {
        var artifact = AsNew(param)!;
        status.OrNull()?.SetValues(artifact);
        var taught = param.abil_inames is [var first, ..] ? Master.GetAbilityParam(first) : null;
        GameUtility.SetGameObjectActive(ability, taught != null);
        if (ability && taught != null) DataSource.Bind(ability!, taught);
        GameUtility.SetGameObjectActive(sets, Master.ExistSkillAbilityDeriveDataWithArtifact(param.iname));
        return artifact;
    }

    public static string CurrencyName(ESaleType type) => type switch
    {
        ESaleType.Gold => LocalizedText.Get("sys.GOLD"),
        ESaleType.Coin or ESaleType.Coin_P => LocalizedText.Get("sys.COIN"),
        ESaleType.TourCoin => LocalizedText.Get("sys.TOUR_COIN"),
        ESaleType.ArenaCoin => LocalizedText.Get("sys.ARENA_COIN"),
        ESaleType.PiecePoint => LocalizedText.Get("sys.PIECE_POINT"),
        ESaleType.MultiCoin => LocalizedText.Get("sys.MULTI_COIN"),
        ESaleType.EventCoin => LocalizedText.Get("sys.EVENT_COIN"),
        _ => "",
    };

    /// <summary>The item with which the open shop on a list is paid.</summary>
    public static string? CoinOfShop =>
        GlobalVars.ShopType is EShopType.Limited or EShopType.Port ? GlobalVars.LimitedShopItem.OrNull()?.shop_cost_iname : GlobalVars.EventShopItem?.shop_cost_iname;

    /// <summary>A record that travels as a text. None if it can't be read.</summary>
    public static T? Parse<T>(string? text) where T : class, new()
    {
        try
        {
            return JSONParser.parseJSONObject<T>(text ?? throw new InvalidJSONException());
        }
        catch (Exception)
        {
            DebugUtility.LogError("Parse failed: " + text);
            return null;
        }
    }

    public static void ShowBanner(Image? banner, string sheet, string? name)
    {
        if (!banner || AssetManager.Load<GachaTabSprites>(sheet).OrNull() is not { } banners) return;
        if (Array.FindLast(banners.Sprites, sprite => sprite && Path.GetFileName(sprite.Name) == name) is { } found) banner!.Sprite = found;
    }

    /// <summary>Whether one of the unit's learnt jobs could put this on now.</summary>
    public static bool CanWear(UnitData unit, string iname) =>
        unit.Jobs?.Any(job => job.IsActivated && job.FindEquipSlotByItemID(iname) is >= 0 and int slot && job.CheckEnableEquipSlot(slot)) == true;
}
