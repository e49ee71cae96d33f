/*
 * Finds shops by type, coin products and their shops by id, and the campaigns that are enabled.
 * Coin shops are checked against the server's clock, campaigns by their own IsEnable. The product
 * and conversion dictionaries are read without a null check and must exist before use. Products
 * can be added while the game runs and ended coin shops removed, so the same question can get
 * another answer later.
 */
namespace VIDA;

// Shops, coins and campaigns around them.
public partial class MasterParam
{
    /// <summary>Fixed shops go by their place in the table, the others by the name of what the player opened.</summary>
    public ShopParam? GetShopParam(EShopType type)
    {
        // Event and Duel read the same opened shop, as do Limited and Port. For the fixed shops
        // the name stays null and isn't used.
        string? name = type switch
        {
            EShopType.Event or EShopType.Duel => NameOf(GlobalVars.EventShopItem?.shops),
            EShopType.Limited or EShopType.Port => NameOf(GlobalVars.LimitedShopItem.OrNull()?.shops),
            EShopType.Guerrilla => "Guerrilla",
            _ => null,
        };
        // For these types the enum's number is the row in the table, so neither may be reordered
        // alone. A new type that is found by name must be added both here and in the switch.
        bool byPlace = type is not (EShopType.Event or EShopType.Duel or EShopType.Limited or EShopType.Port or EShopType.Guerrilla);
        var found = byPlace ? mShopParam?.ElementAtOrDefault((int)type) : mShopParam?.Find(shop => shop.iname == name);
        if (found != null) return found;
        // Guerrilla is searched by name but reports with the text of the fixed shops, as its name
        // never varies.
        EngineLog.Error(byPlace || type == EShopType.Guerrilla
            ? "mShopParam Stack Overflow."
            : "mShopParam Data Error. Not found: " + name);
        return null;

        // Keeps what stands before the first dash: "abc-12" becomes "abc", and a name without a
        // dash stays whole. With no opened shop the result is null.
        static string? NameOf(JSON_ShopListArray.Shops? shops) => shops?.gname.Split('-')[0];
    }

    public EShopType GetShopType(string? shop_iname)
    {
        if (string.IsNullOrEmpty(shop_iname)) return EShopType.Normal;
        // The place of the matching prefix is itself the shop type, so the table must keep the
        // order of EShopType. The first prefix that fits wins, so a longer one has to stand before
        // a shorter one that begins it.
        int type = GameSettings.Instance.Shop_ShopIdToShopTypeConvTbl.FindIndex(
            prefix => shop_iname.StartsWith(prefix, StringComparison.Ordinal));
        if (type >= 0) return (EShopType)type;
        // An unknown shop is logged and treated as Normal, so callers always get a usable type; an
        // empty name gives Normal without the log.
        EngineLog.Error($"Failed. not found EShopType. iname=\"{shop_iname}\"");
        return EShopType.Normal;
    }

    public eProductType GetBuyCoinProductType(string id) =>
        mBuyCoinProductDict.TryGetValue(id, out var product) ? product.GetProductType() : eProductType.Undefined;

    /// <summary>The index counts only for a sale in steps.</summary>
    public BuyCoinProductParam? GetBuyCoinProductParam(string? id, int index = 0)
    {
        if (string.IsNullOrEmpty(id) || !mBuyCoinProductDict.TryGetValue(id, out var product)) return null;
        // An ordinary product ignores the index, even a negative one. For a sale in steps a
        // negative index gives null, and any other goes to GetStepParam.
        return product is BuyCoinStepUpProductParent sale ? index < 0 ? null : sale.GetStepParam(index) : product;
    }

    public void AddBuyCoinProductDictionary(string id, BuyCoinProductParam product) => mBuyCoinProductDict.AddSafe(id, product);

    /// <summary>
    /// Gives the live list, which DeleteOutsidePeriodBuyCoinParam shortens in place.
    /// </summary>
    public List<BuyCoinShopParam>? GetBuyCoinShopParam() => mBuyCoinShopParam;

    public BuyCoinShopParam? GetBuyCoinShopParam(string shop_id) => mBuyCoinShopParam?.Find(shop => shop.ShopId == shop_id);

    /// <summary>
    /// Several shops can share a type; the first that is open now is taken, and null means none is
    /// open.
    /// </summary>
    public BuyCoinShopParam? GetBuyCoinShopParam(BuyCoinManager.BuyCoinShopType type) =>
        mBuyCoinShopParam?.Find(shop => shop.ShopType == type && IsBuyCoinShopOpen(shop));

    public bool IsBuyCoinShopOpen(BuyCoinShopParam shop)
    {
        long now = Network.GetServerTime();
        // Both ends belong to the period, and AlwaysOpen overrides the dates.
        return (shop.BeginAt <= now && now <= shop.EndAt) || shop.AlwaysOpen;
    }

    public void DeleteOutsidePeriodBuyCoinParam()
    {
        long now = Network.GetServerTime();
        // Ended shops leave the table itself and can't be found again by id or type. Shops that
        // haven't begun yet stay.
        mBuyCoinShopParam?.RemoveAll(shop => shop.EndAt <= now);
    }

    public List<BuyCoinRewardParam>? GetBuyCoinRewardParam() => mBuyCoinRewardParam;

    public BuyCoinRewardParam? GetBuyCoinRewardParam(string id) => mBuyCoinRewardParam?.Find(reward => reward.Id == id);

    /// <summary>
    /// An id without a conversion comes back unchanged, so callers can pass any id without checking
    /// first. The method below goes the other way by the same rule.
    /// </summary>
    public string GetBuyCoinProductConvert_GetCommonProductID(string id) =>
        mBuyCoinProductConvert_auID_to_commonID_Dict.TryGetValue(id, out var found) ? found.Convert : id;

    public string GetBuyCoinProductConvert_GetAuProductID(string id) =>
        mBuyCoinProductConvert_commonID_to_auID_Dict.TryGetValue(id, out var found) ? found.Name : id;

    public List<BuyCoinHotDealParam>? GetBuyCoinHotDealParam() => mBuyCoinHotDealParam.BuyCoinHotDealParam;

    public List<BuyCoinStepUpParam>? GetBuyCoinStepUpList() => mBuyCoinStepUpParam;

    /// <summary>
    /// Gives null, not an empty array, when no campaign is running, so a null check is enough to
    /// tell.
    /// </summary>
    public CoinBuyUseBonusParam[]? GetEnableCoinBuyUseBonusParams() =>
        (mCoinBuyUseBonusParam ?? []).Where(campaign => campaign.IsEnable).ToArray() is { Length: > 0 } running ? running : null;

    /// <summary>Of several, the one that ends first.</summary>
    public CoinBuyUseBonusParam? GetActiveCoinBuyUseBonusParam(eCoinBuyUseBonusTrigger trigger, eCoinBuyUseBonusType type) =>
        (mCoinBuyUseBonusParam ?? []).Where(campaign => campaign.Trigger == trigger && campaign.Type == type && campaign.IsEnable)
        .MinBy(campaign => campaign.EndAt);

    /// <summary>
    /// A campaign that exists but isn't enabled is treated like an unknown one.
    /// </summary>
    public CoinBuyUseBonusParam? FindCoinBuyUseBonusParam(string iname) =>
        Array.Find(mCoinBuyUseBonusParam ?? [], campaign => campaign.Iname == iname) is { IsEnable: true } found ? found : null;

    public ExpansionPurchaseParam[] GetExpansionPurchaseParams(ExpansionPurchaseParam.eExpansionType type) =>
        [.. (mExpansionPurchaseParams ?? []).Where(param => param.ExpansionType == type)];

    public ExpansionPurchaseParam? GetExpansionPurchaseParam(string? iname) => First(mExpansionPurchaseParams, iname, param => param.Iname);

    /// <summary>
    /// Goes by the coin product that sells the expansion, not by its own name; an empty id gives
    /// null.
    /// </summary>
    public ExpansionPurchaseParam? GetExpansionPurchaseParamForProductId(string? product_id) =>
        First(mExpansionPurchaseParams, product_id, param => param.BuyCoinProduct);

    public ResetCostParam? FindResetCost(string iname) => mResetCostParams.GetValueOrDefault(iname);
}
