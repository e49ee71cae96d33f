namespace VIDA;

/// <summary>A tab of the coin shop.</summary>
public partial class BuyCoinShopParam
{
    private string mShopId;
    private BuyCoinManager.BuyCoinShopType mShopType;
    private string mDisplayName;
    private long mBeginAt;
    private long mEndAt;
    private bool mAlwaysOpen;
    private string mUrl;

    public string ShopId => mShopId;
    public BuyCoinManager.BuyCoinShopType ShopType => mShopType;
    public string DisplayName => mDisplayName;
    public long BeginAt => mBeginAt;
    public long EndAt => mEndAt;
    public bool AlwaysOpen => mAlwaysOpen;
    public string Url => mUrl;

    public bool Deserialize(JSON_BuyCoinShopParam? json)
    {
        if (json == null) return false;
        mShopId = json.shop_id;
        mShopType = (BuyCoinManager.BuyCoinShopType)json.shop_type;
        mDisplayName = json.display_name;
        // In the game's zone, as the server reckons: by the device's own, a tab would open hours before or after its goods.
        mBeginAt = SecondsOf(json.begin_at);
        mEndAt = SecondsOf(json.end_at);
        mUrl = json.url;
        mAlwaysOpen = mBeginAt == 0 && mEndAt == 0;
        return true;
    }

    private static long SecondsOf(string? date) => string.IsNullOrEmpty(date) ? 0 : TimeManager.FromDateTime(MasterDate.Parse(date));
}
