namespace VIDA;

/// <summary>The goods of the limited shop that is open.</summary>
public partial class LimitedShopData
{
    private ShopData mShopData = new();

    public ShopData GetShopData() => mShopData;

    public void SetShopData(ShopData shop) => mShopData = shop;
}
