namespace VIDA;

/// <summary>The goods of the event shop that is open.</summary>
public partial class EventShopData
{
    private ShopData mShopData = new();

    public ShopData GetShopData() => mShopData;

    public void SetShopData(ShopData shop) => mShopData = shop;
}
