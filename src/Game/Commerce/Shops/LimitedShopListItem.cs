namespace VIDA;

/// <summary>A limited shop on the list.</summary>
public partial class LimitedShopListItem : Component
{
    public JSON_ShopListArray.Shops shops;
}
