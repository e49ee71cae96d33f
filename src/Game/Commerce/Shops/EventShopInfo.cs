namespace VIDA;

/// <summary>An event shop on the list.</summary>
public partial class EventShopInfo
{
    public JSON_ShopListArray.Shops shops;
}
