namespace VIDA;

/// <summary>An event shop on the list.</summary>
public partial class EventShopInfo
{
    public const string SummonShop = "EventSummon2";

    public JSON_ShopListArray.Shops shops;
    public string? shop_cost_iname;
    public bool btn_update;
    public string? banner_sprite;

    /// <summary>A shop's name without what tells one opening of it from the next.</summary>
    public static string KindOf(JSON_ShopListArray.Shops shop) => shop.gname.Split('-')[0];

    public void Setup(JSON_ShopListArray.Shops _shops, Json_ShopMsgResponse? _msg)
    {
        shops = _shops;
        if (_msg == null) return;
        (banner_sprite, shop_cost_iname) = (_msg.banner, _msg.costiname);
        if (_msg.update != null) btn_update = _msg.update == "on";
    }
}
