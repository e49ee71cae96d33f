/*
 * Keeps what the player has in shops, event coins, coin bonuses and bought expansions, and answers
 * what they cost, allow or still owe. Setters take over what was received, and the queries join it
 * with the master data and the server's clock. The price of new goods is checked by
 * CheckShopUpdateCost, which sets the purse from GetShopTypeCostAmount against GetShopUpdateCost.
 * Expansions pass through GetEnableExpansionDatas, which drops expired ones, then
 * GetEffectiveData, which keeps one per group, before GetChallengeLimitCount adds them up.
 */
namespace VIDA;

// Shops, event coins, campaigns, paid comforts.
public partial class PlayerData
{
    /// <summary>
    /// Indexed by the number of the shop type, so a type's value must stay below the count of
    /// names; a gap in the enum would break that.
    /// </summary>
    private readonly ShopData?[] mShops = new ShopData?[Enum.GetNames<EShopType>().Length];
    private LimitedShopData mLimitedShops = new();
    private EventShopData mEventShops = new();
    private readonly List<EventCoinData> mEventCoinList = [];
    private List<BundleParam> mBundles = [];
    private List<BundleParam> mFreeBundles = [];
    private List<EventBoardParam> mEventBoards = [];
    private IAPBoardParamResponse? mIAPBoard;
    private CoinBuyUseBonusParam? mCoinBuyUseBonus;
    private readonly List<PlayerCoinBuyUseBonusState> mCoinBuyUseBonusStateList = [];
    private readonly List<PlayerCoinBuyUseBonusRewardState> mCoinBuyUseBonusRewardStateList = [];
    private long mGuerrillaShopStart;
    private long mGuerrillaShopEnd;

    public UnitPieceShopData UnitPieceShopData { get; } = new();
    public long GuerrillaShopStart => mGuerrillaShopStart;
    public long GuerrillaShopEnd => mGuerrillaShopEnd;
    public bool IsGuerrillaShopStarted { get; set; }
    public List<EventCoinData> EventCoinList => mEventCoinList;
    public List<PlayerCoinBuyUseBonusState> CoinBuyUseBonusStateList => mCoinBuyUseBonusStateList;
    public List<PlayerCoinBuyUseBonusRewardState> CoinBuyUseBonusRewardStateList => mCoinBuyUseBonusRewardStateList;

    /// <summary>
    /// Event and Duel share one container, Limited and Port another, so setting the goods of one
    /// changes what its partner returns.
    /// </summary>
    public ShopData? GetShopData(EShopType type) => type switch
    {
        EShopType.Event or EShopType.Duel => mEventShops.GetShopData(),
        EShopType.Limited or EShopType.Port => mLimitedShops.GetShopData(),
        _ => mShops[(int)type],
    };

    public void SetShopData(EShopType type, ShopData shop)
    {
        if (type is EShopType.Event or EShopType.Duel) mEventShops.SetShopData(shop);
        if (type is EShopType.Limited or EShopType.Port) mLimitedShops.SetShopData(shop);
        mShops[(int)type] = shop;
    }

    public LimitedShopData GetLimitedShopData() => mLimitedShops;

    public void SetLimitedShopData(LimitedShopData shop) => mLimitedShops = shop;

    public EventShopData GetEventShopData() => mEventShops;

    public void SetEventShopData(EventShopData shop) => mEventShops = shop;

    public bool CheckUnlockShopType(EShopType type) => CheckUnlock(type.ToUnlockTargets());

    /// <summary>
    /// A type that NameKeyOf doesn't know has no key and gets an empty name instead of a lookup.
    /// </summary>
    public string GetShopName(EShopType type) => NameKeyOf(type) is { } key ? LocalizedText.Get(key) : "";

    /// <summary>The price of new goods, or that of the goods just bought.</summary>
    public int GetShopUpdateCost(EShopType type, bool getOldCost = false) =>
        GetShopData(type) is { } shop && Master.GetShopParam(type)?.UpdateCosts is { Length: > 0 } prices
            ? PriceAt(prices, shop.UpdateCount - (getOldCost ? 1 : 0))
            : 0;

    /// <summary>
    /// Maps a kind of price to the player's purse. Kinds not listed count as 0, so a price above 0
    /// in them can't be met.
    /// </summary>
    public int GetShopTypeCostAmount(ESaleType type)
    {
        DebugUtility.Assert(type != ESaleType.EventCoin, "There is no common price in the event coin.");
        return type switch
        {
            ESaleType.Gold => mGold,
            ESaleType.Coin => Coin,
            ESaleType.TourCoin => mTourCoin,
            ESaleType.ArenaCoin => mArenaCoin,
            ESaleType.PiecePoint => mPiecePoint,
            ESaleType.MultiCoin => mMultiCoin,
            ESaleType.Coin_P => mPaidCoin,
            _ => 0,
        };
    }

    /// <summary>
    /// Needs both a loaded shop and its master row, else false. Holding exactly the price is
    /// enough: 50 gold pays for 50. A shop without a price list costs 0.
    /// </summary>
    public bool CheckShopUpdateCost(EShopType type) => GetShopData(type) != null && Master.GetShopParam(type) is { } param &&
        GetShopTypeCostAmount(param.UpdateCostType) >= GetShopUpdateCost(type);

    /// <summary>
    /// Goes by the end time: 0 means there is no such shop, and at the very second of the end it is
    /// already closed.
    /// </summary>
    public bool IsGuerrillaShopOpen() => mGuerrillaShopEnd != 0 && Network.GetServerTime() < mGuerrillaShopEnd;

    public void SetupEventCoin()
    {
        // Built once from the master items. While those are missing the list stays empty, so a
        // later call tries again.
        if (mEventCoinList.Count > 0) return;
        foreach (var item in Master.Items ?? [])
            if (item.type == EItemType.EventCoin) mEventCoinList.Add(new EventCoinData { iname = item.iname, param = item });
    }

    public void UpdateEventCoin()
    {
        SetupEventCoin();
        var items = Items;
        // Links the coin to the item the player holds. A coin whose item isn't found keeps the
        // link it had.
        foreach (var coin in mEventCoinList) coin.have = items.Find(item => item.ItemID == coin.iname) ?? coin.have;
    }

    /// <summary>
    /// Reads the count through the link that UpdateEventCoin makes; a null name, an unknown coin or
    /// one without a link gives 0.
    /// </summary>
    public int EventCoinNum(string? cost_iname) =>
        cost_iname == null ? 0 : mEventCoinList.Find(coin => coin.iname == cost_iname)?.have?.Num ?? 0;

    /// <summary>
    /// Changes the item among the player's belongings, not the coin entry. EventCoinNum shows the
    /// new number if its link points to that same item. A name the player has no item for is
    /// ignored.
    /// </summary>
    public void SetEventCoinNum(string? cost_iname, int num)
    {
        if (cost_iname != null) Items.Find(item => item.ItemID == cost_iname)?.SetNum(num);
    }

    /// <summary>
    /// Both lists are copied, so later changes to the caller's sequences don't reach the player.
    /// </summary>
    public void SetBundleParam(IEnumerable<BundleParam> bundles, IEnumerable<BundleParam> freeBundles) =>
        (mBundles, mFreeBundles) = ([.. bundles], [.. freeBundles]);

    public List<BundleParam> GetBundleParam() => mBundles;

    public List<BundleParam> GetFreeBundleParam() => mFreeBundles;

    public void SetEventBoardParam(IEnumerable<EventBoardParam> events) => mEventBoards = [.. events];

    public List<EventBoardParam> GetEventBoardParam() => mEventBoards;

    public void SetIapBoardParam(IAPBoardParamResponse board) => mIAPBoard = board;

    public IAPBoardParamResponse? GetIAPBoardParam() => mIAPBoard;

    public void SetCoinBuyUseBonusParam(CoinBuyUseBonusParam? param) => mCoinBuyUseBonus = param;

    public CoinBuyUseBonusParam? GetCoinBuyUseBonusParam() => mCoinBuyUseBonus;

    public int GetCoinBuyUseBonusProgress(string bonus_iname) =>
        mCoinBuyUseBonusStateList.Find(state => state.iname == bonus_iname)?.total ?? 0;

    /// <summary>
    /// Without a state the answer is false even for a step of 0 coins, unlike comparing with
    /// GetCoinBuyUseBonusProgress, which gives 0. With a total of 300 the step at 300 is achieved,
    /// the one at 500 isn't.
    /// </summary>
    public bool IsAchievedCoinBuyUseBonus(string bonus_iname, int coin_num) =>
        mCoinBuyUseBonusStateList.Find(state => state.iname == bonus_iname) is { } state && state.total >= coin_num;

    /// <summary>
    /// A step needs its own reward state too. If that is missing, it is neither receivable nor
    /// received.
    /// </summary>
    public bool IsReceivableCoinBuyUseBonus(string bonus_iname, int coin_num) =>
        IsAchievedCoinBuyUseBonus(bonus_iname, coin_num) && GetCoinBuyUseBonusRewardState(bonus_iname, coin_num) is { IsReceived: false };

    public bool IsReceivedCoinBuyUseBonus(string bonus_iname, int coin_num) =>
        IsAchievedCoinBuyUseBonus(bonus_iname, coin_num) && GetCoinBuyUseBonusRewardState(bonus_iname, coin_num) is { IsReceived: true };

    /// <summary>
    /// A reward is told apart by bonus and by the coins its step asks for, so the number must match
    /// exactly.
    /// </summary>
    public PlayerCoinBuyUseBonusRewardState? GetCoinBuyUseBonusRewardState(string bonus_iname, int coin_num) =>
        mCoinBuyUseBonusRewardStateList.Find(state => state.iname == bonus_iname && state.num == coin_num);

    public bool IsExistReceivableCoinBuyUseBonus(eCoinBuyUseBonusTrigger trigger, eCoinBuyUseBonusType type) =>
        HasReceivableStep(Master.GetActiveCoinBuyUseBonusParam(trigger, type));

    public bool IsExistReceivableCoinBuyUseBonus(string bonus_iname) => HasReceivableStep(Master.FindCoinBuyUseBonusParam(bonus_iname));

    public ExpansionPurchaseData[] GetEnableExpansionDatas(ExpansionPurchaseParam.eExpansionType type, bool checkExpiry = true)
    {
        long now = Network.GetServerTime();
        // The end is exclusive: a purchase expiring at 1000 is gone once the server's clock says
        // 1000.
        return [.. mExpansions.Where(owned => owned.GetExpansionType() == type && (!checkExpiry || now < owned.expired_at))];
    }

    public ExpansionPurchaseData[] GetExpansionDatas(ExpansionPurchaseParam.eExpansionType type) => GetEnableExpansionDatas(type, false);

    /// <summary>Of one group only the purchase counts that ends last.</summary>
    public ExpansionPurchaseData[] GetEffectiveData(ExpansionPurchaseParam.eExpansionType type)
    {
        var effective = new List<ExpansionPurchaseData>();
        foreach (var owned in GetEnableExpansionDatas(type))
        {
            // Two purchases of a group ending at 100 and 200 leave the second, whichever comes
            // first. On a tie the earlier one in the list stays. The purchases need their param
            // here, as the group is read from it.
            var rival = effective.Find(other => other.param!.Group == owned.param!.Group);
            if (rival != null && owned.expired_at <= rival.expired_at) continue;
            if (rival != null) effective.Remove(rival);
            effective.Add(owned);
        }
        return [.. effective];
    }

    public int GetChallengeLimitCount(ExpansionPurchaseParam.eExpansionType type, string? quest_iname, int limit)
    {
        // A limit below 1 gives 0 whatever was bought, so expansions can't open what has no tries
        // of its own.
        if (limit < 1) return 0;
        // A limit of 3 with extra counts of 2 and 1 from two groups gives 6. Challenge counts
        // apply to quests listed for that purchase, so without a quest name they add nothing;
        // other types add nothing either.
        return limit + GetEffectiveData(type).Where(owned => type switch
        {
            ExpansionPurchaseParam.eExpansionType.ExtraCount => true,
            ExpansionPurchaseParam.eExpansionType.ChallengeCount => !string.IsNullOrEmpty(quest_iname) &&
                Master.ExpansionPurchaseQuestParams.GetValueOrDefault(owned.iname)?.Contains(quest_iname) == true,
            _ => false,
        }).Sum(owned => owned.param!.Value);
    }

    public long GetExpansionGroupExpiredAt(BuyCoinProductParam product)
    {
        var groups = (Master.ExpansionPurchaseParams ?? []).Where(param => param.BuyCoinProduct == product.Iname).Select(param => param.Group);
        // Takes the latest end among purchases in the product's groups, even if bought through
        // another product. Expired ones count too, so the result may lie in the past; 0 means none
        // was found.
        return mExpansions.Where(owned => owned.param != null && groups.Contains(owned.param.Group))
            .Select(owned => owned.expired_at).DefaultIfEmpty().Max();
    }

    /// <summary>
    /// Looks for an unexpired purchase of exactly this value, before groups are thinned out, so one
    /// outlasted by another of its group still counts.
    /// </summary>
    public bool IsEnableExpansionPurchaseForValue(int value, ExpansionPurchaseParam.eExpansionType type) =>
        GetEnableExpansionDatas(type).Any(owned => owned.param!.Value == value);

    /// <summary>
    /// A missing bonus or reward set yields null, which the comparison turns into false.
    /// </summary>
    private bool HasReceivableStep(CoinBuyUseBonusParam? bonus) =>
        bonus?.RewardSet?.Contents.Any(step => IsReceivableCoinBuyUseBonus(bonus.Iname, step.Num)) == true;

    private static string? NameKeyOf(EShopType type) => type switch
    {
        EShopType.Normal => "sys.SHOPNAME_NORMAL",
        EShopType.Tabi => "sys.SHOPNAME_TABI",
        EShopType.Kimagure => "sys.SHOPNAME_KIMAGURE",
        EShopType.Monozuki => "sys.SHOPNAME_MONOZUKI",
        EShopType.Tour => "sys.SHOPNAME_TOUR",
        EShopType.Arena => "sys.SHOPNAME_ARENA",
        EShopType.Multi => "sys.SHOPNAME_MULTI",
        EShopType.AwakePiece => "sys.SHOPNAME_KAKERA",
        EShopType.Artifact => "sys.SHOPNAME_ARTIFACT",
        EShopType.Event => "sys.SHOPNAME_EVENT",
        EShopType.Limited => "sys.SHOPNAME_LIMITED",
        EShopType.Port => "sys.SHOPNAME_PORT",
        _ => null,
    };
}
