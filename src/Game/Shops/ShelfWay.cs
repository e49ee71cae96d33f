namespace VIDA;

/// <summary>A button where a thing is missing: a shop has it on its shelf just now, and the player can pay.</summary>
[Pin(PIN_IN_BACK, "Back", PinTypes.Input)]
[Pin(PIN_OUT_EVERYDAY, "Everyday", PinTypes.Output)]
[Pin(PIN_OUT_AFAR, "From afar", PinTypes.Output)]
public class ShelfWay : Screen
{
    public const int PIN_OUT_EVERYDAY = 1, PIN_OUT_AFAR = 2, PIN_IN_BACK = 3;

    private static readonly (EShopType Shop, int Pin)[] Shops = [(EShopType.Normal, PIN_OUT_EVERYDAY), (EShopType.Tabi, PIN_OUT_AFAR)];

    public VIDA_Button Button;
    public Label Offer;

    // What the player has gone to buy.
    private static (ItemParam? Item, int Num) sWanted;

    private ItemParam? mItem;
    private int mNum;
    private Action? mReload;
    private bool mHasAsked;

    /// <summary>How many of an offer the player needs, if he came for it, or one.</summary>
    public static int Wanted(ShopItem offer) => sWanted.Item?.iname == offer.iname ? Math.Max(1, (sWanted.Num + offer.num - 1) / offer.num) : 1;

    /// <summary>He has bought something, and the rest he chooses by himself.</summary>
    public static void Forget() => sWanted = default;

    /// <param name="item">None hides it.</param>
    /// <param name="reload">The player is back from the shop.</param>
    public void Show(ItemParam? item, Action reload, int num = 1)
    {
        (mItem, mNum, mReload) = (item, num, reload);
        Refresh();
        if (item is null || mHasAsked) return;
        mHasAsked = true;
        foreach (var (shop, _) in Shops.Where(static way => Player.CheckUnlock(way.Shop.ToUnlockTargets())))
            Network.RequestAPI(new ReqItemShop(shop.ToString(), www => Take(shop, www)) { IsQuiet = true });
    }

    /// <summary>Offers the material that a unit's job lacks for the next rank, if one purchase is enough. Says what is missing, or hides.</summary>
    /// <param name="rank">From which the job goes on.</param>
    public string ShowFor(UnitData unit, int rank, Action reload)
    {
        var missing = Player.FindMissingMaterials(unit, rank);
        Show(missing.Count == 1 ? missing.Keys.Single() : null, reload, missing.Values.FirstOrDefault());
        GameObject.SetActive(missing.Count > 0);
        return missing.Count == 0 ? "" : LocalizedText.Get("sys.UE_RANK_LACKS", rank + 1, string.Join(", ", missing.Select(static stack => $"{stack.Value} × {stack.Key.name}")));
    }

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_BACK) return;
        Forget();
        mReload?.Invoke();
    }

    protected override void Awake() => Popup.Bind(Button, () =>
    {
        sWanted = (mItem, mNum);
        Fire(Find().Pin);
    });

    // It only helps: if a shop doesn't answer, it isn't mentioned.
    private void Take(EShopType type, WWWResult www)
    {
        var body = FlowNode_Network.ReadBody<Json_ShopResponse>(www);
        Network.RemoveAPI();
        Network.ResetError();
        var shop = new ShopData();
        if (body is null || !shop.Deserialize(body)) return;
        Player.SetShopData(type, shop);
        if (this) Refresh();
    }

    private void Refresh()
    {
        var (offer, _) = Find();
        Button.GameObject.SetActive(offer is not null);
        if (offer is not null) Offer.Text = LocalizedText.Get("sys.UE_SHOP_HAS", offer.num, ShopData.GetBuyPrice(offer));
    }

    private (ShopItem? Offer, int Pin) Find() => Shops
        .Select(way => (Offer: Player.GetShopData(way.Shop)?.items.Find(IsForSale), way.Pin))
        .FirstOrDefault(static way => way.Offer is not null);

    private bool IsForSale(ShopItem offer) => offer is { IsItem: true, is_soldout: false, saleType: ESaleType.Gold } && offer.iname == mItem?.iname
        && (offer.IsNotLimited || offer.remaining_num > 0) && Player.Gold >= ShopData.GetBuyPrice(offer);
}
