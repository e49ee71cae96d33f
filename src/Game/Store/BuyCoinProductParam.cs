/*
 * Describes one product by values copied from a row of the master data. Shop, reward and offer are
 * kept only as names and looked up in the master data at each call, so the product needn't be
 * loaded after them, but the lookups give nothing until they are there. Products made from sales
 * in steps are filled by the same Deserialize.
 */
namespace VIDA;

/// <summary>A product of the coin shop.</summary>
public partial class BuyCoinProductParam
{
    private string mIname;
    private string mProductId;
    private string mShopId;
    private string mHotDealIname;
    private BuyCoinManager.PremiumRestrictionType mType;
    private int mVal;
    private bool mIsPlatformCommon;
    private string mReward;
    private string mTitle;
    private string mDescription;
    private int mBadge;
    private int mImgArrayIndex;
    private int mUnlockPlayerLevel;
    private string mTemplateName;
    private string mDisplayBeginAt;

    public string Iname => mIname;
    public string ProductId => mProductId; // its id in the platform's store
    public string ShopId => mShopId;
    public string HotDealIname => mHotDealIname;
    public BuyCoinManager.PremiumRestrictionType Type => mType;
    public int Val => mVal;
    public bool FlagPlatformCommon => mIsPlatformCommon;
    public string Reward => mReward;
    public string Title => mTitle;
    public string Description => mDescription;
    public int Badge => mBadge; // 0: none
    public int ImageArrayIndex => mImgArrayIndex;
    public int UnlockPlayerLevel => mUnlockPlayerLevel;
    public string TemplateName => mTemplateName;
    public string DisplayBeginAt => mDisplayBeginAt;

    public const string EXPR_SUFFIX = "_EXPR";

    /// <summary>
    /// For the iname "A" the key is external_BuyCoinProduct.A_EXPR. A missing text gives an empty
    /// string.
    /// </summary>
    public string Expr => GetText("external_BuyCoinProduct", mIname + EXPR_SUFFIX);
    /// <summary>
    /// Virtual, so that a derived product can report another type.
    /// </summary>
    public virtual eProductType GetProductType() => eProductType.BuyCoinProduct;

    /// <summary>
    /// Only copies values out of the row and doesn't keep it. BuyCoinStepUpParam depends on this
    /// when it fills several products from one row object.
    /// </summary>
    public bool Deserialize(JSON_BuyCoinProductParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mProductId = json.product_id;
        mShopId = json.shop_id;
        mHotDealIname = json.hotdeal_iname;
        mType = (BuyCoinManager.PremiumRestrictionType)json.type;
        mVal = json.val;
        // Any number other than 0 counts as true.
        mIsPlatformCommon = json.is_platform_common != 0;
        mReward = json.reward;
        mTitle = WithLineBreaks(json.title);
        mDescription = WithLineBreaks(json.description);
        mBadge = json.badge;
        mImgArrayIndex = json.img_array_idx;
        mUnlockPlayerLevel = json.unlock_lv;
        mTemplateName = json.temp_name;
        // Kept as the text of the row; it isn't parsed here, unlike the dates of BuyCoinShopParam.
        mDisplayBeginAt = json.display_begin_at;
        return true;
    }

    /// <summary>
    /// Indexes the products by iname, with each one filled by the method above.
    /// </summary>
    public static void Deserialize(ref ParamDictionary<string, BuyCoinProductParam>? ref_params, JSON_BuyCoinProductParam[]? json) =>
        MasterRows.ToIndex(ref ref_params, json, row => row.iname, (param, row) => param.Deserialize(row));

    public static string GetText(string table, string key)
    {
        // The flag tells a missing text from a found one, so whatever Get returns for an unknown
        // key isn't shown to the player.
        string text = LocalizedText.Get(table + "." + key, out bool success);
        return success ? text : "";
    }

    public BuyCoinManager.BuyCoinShopType GetProductShopType() => Shop?.ShopType ?? BuyCoinManager.BuyCoinShopType.ALL;

    /// <summary>
    /// A product whose shop isn't known counts as closed.
    /// </summary>
    public bool IsShopOpen() => Shop is { } shop && GameManager.Instance.MasterParam.IsBuyCoinShopOpen(shop);

    public bool IsExpansionShop() => GetProductShopType() == BuyCoinManager.BuyCoinShopType.EXPANSION;

    /// <summary>
    /// Null if the offers aren't loaded or none has the product's offer name.
    /// </summary>
    public BuyCoinHotDealParam? GetHotDealParam() =>
        GameManager.Instance.MasterParam.GetBuyCoinHotDealParam()?.Find(deal => deal.iname == mHotDealIname);

    public BuyCoinRewardParam? GetBuycoinRewardParam() =>
        GameManager.Instance.MasterParam.GetBuyCoinRewardParam()?.Find(reward => reward.Id == mReward);

    private BuyCoinShopParam? Shop => GameManager.Instance.MasterParam.GetBuyCoinShopParam(mShopId);

    /// <summary>
    /// "One&lt;br&gt;two" becomes two lines. Null and empty are returned as they are, since Replace
    /// can't be called on null.
    /// </summary>
    private static string WithLineBreaks(string text) => string.IsNullOrEmpty(text) ? text : text.Replace("<br>", "\n");
}
