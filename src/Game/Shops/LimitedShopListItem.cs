/*
 * Fills one entry of the limited shop list from the server's shop record, taking the title
 * directly and the banner, cost item and update flag from the text parsed out of its msg.
 */
namespace VIDA;

/// <summary>A limited shop on the list. The chosen one stands for its shop everywhere.</summary>
public partial class LimitedShopListItem : ShopCountdown
{
    [NonSerialized] public JSON_ShopListArray.Shops shops;
    public Label? l_text;
    public Image? banner;
    public string LimitedShopSpritePath = "LimitedShopBanner/LimitedShopSprites";
    [NonSerialized] public string? banner_sprite, shop_cost_iname;
    [NonSerialized] public bool btn_update;

    protected override JSON_ShopListArray.Shops? Shop => shops;

    public void SetShopList(JSON_ShopListArray.Shops shop)
    {
        shops = shop;
        if (shop.info?.msg is { } text && ShopGoods.Parse<Json_ShopMsgResponse>(text) is { } message)
        {
            (banner_sprite, shop_cost_iname) = (message.banner, message.costiname);
            // A message without update leaves the flag as it was; a value other than exactly "on"
            // clears it.
            if (message.update != null) btn_update = message.update == "on";
        }
        if (l_text && shop.info?.title is { } title) l_text!.Text = LocalizedText.Get(title);
        ShopGoods.ShowBanner(banner, LimitedShopSpritePath, banner_sprite);
    }
}
