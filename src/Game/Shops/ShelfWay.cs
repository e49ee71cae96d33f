namespace VIDA;

/// <summary>A button where a thing is missing: a shop has it on its shelf just now, and the player can pay.</summary>
[Pin(PIN_OUT_EVERYDAY, "Everyday", PinTypes.Output)]
[Pin(PIN_OUT_AFAR, "From afar", PinTypes.Output)]
public class ShelfWay : Screen
{
    public const int PIN_OUT_EVERYDAY = 1, PIN_OUT_AFAR = 2;

    private static readonly (EShopType Shop, int Pin)[] Shops = [(EShopType.Normal, PIN_OUT_EVERYDAY), (EShopType.Tabi, PIN_OUT_AFAR)];

    public VIDA_Button Button;
    public Label Offer;

    private ItemParam? mItem;
    private bool mHasAsked;

    /// <param name="item">None hides it.</param>
    public void Show(ItemParam? item)
    {
        mItem = item;
        Refresh();
        if (item is null || mHasAsked) return;
        mHasAsked = true;
        foreach (var (shop, _) in Shops.Where(static way => Player.CheckUnlock(way.Shop.ToUnlockTargets())))
            Network.RequestAPI(new ReqItemShop(shop.ToString(), www => Take(shop, www)) { IsQuiet = true });
    }

    protected override void Awake() => Popup.Bind(Button, () => Fire(Find().Pin));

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
