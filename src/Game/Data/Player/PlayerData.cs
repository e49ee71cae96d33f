namespace VIDA;

/// <summary>
/// The signed-in player as the server last told it. What screens change here between two answers is provisional: the next
/// answer that carries the same state replaces it. Objects stay the same when they are updated, since parties and screens hold
/// on to them.
/// </summary>
public partial class PlayerData
{
    public const int ITEM_CAP = 99999;
    public const int INVENTORY_SIZE = 5;
    public const int MAX_JOB = 6;
    public const string SAIGONI_HOME_HIRAITA_LV = "lastplv";
    public const string SAIGONI_HOME_HIRAITA_VIPLV = "lastviplv";
    public const string CHANGE_SCRIPT_COMPLETE_QUEST_KEY = "COMPLETE_QUEST_MISSION";
    public static readonly int INI_UNIT_CAPACITY = 20;
    public static readonly int MAX_UNIT_CAPACITY = 50;
    public static readonly string PLAYRE_DATA_VERSION = "38.0";
    public static readonly string TEAM_ID_KEY = "TeamID";
    public static readonly string MULTI_PLAY_TEAM_ID_KEY = "MultiPlayTeamID";
    public static readonly string ARENA_TEAM_ID_KEY = "ArenaTeamID";
    public static readonly string ROOM_COMMENT_KEY = "MultiPlayRoomComment";
    public static readonly string VERSUS_ID_KEY = "VERSUS_PLACEMENT_";

    // Who the player is.
    private string mName;
    private string mCuid;
    private string mFuid;
    private string? mTuid;
    private long mTuidExpiredAt;
    private int mLoginCount;
    private int mNewGameAt;
    private int mPlayerPaidAmount;
    private int mFirstChargeStatus = -1; // unknown
    private string mSelectedAward;
    private List<string> mHaveAward = [];

    public DateTime LoginDate = TimeManager.DeviceTime;
    public long TutorialFlags;

    // Level and money.
    private int mLv;
    private int mExp;
    private int mGold;
    private int mFreeCoin;
    private int mPaidCoin;
    private int mComCoin;
    private int mTourCoin;
    private int mArenaCoin;
    private int mMultiCoin;
    private int mAbilityPoint;
    private int mPiecePoint;
    private int mVipRank;
    private int mVipPoint;
    private long mVipExpiredAt;
    private long mPremiumExpiredAt;

    // What fills up again, and what was used up today.
    private readonly TimeRecoveryValue mStamina = new();
    private readonly TimeRecoveryValue mCaveStamina = new();
    private readonly TimeRecoveryValue mAbilityRankUpCount = new();
    private readonly TimeRecoveryValue mChallengeArenaTimer = new();
    private int mArenaResetCount;
    private int mChallengeMultiNum;
    private int mStaminaBuyNum;
    private int mGoldBuyNum;
    private int mChallengeArenaNum;
    private int mTourNum;
    private int mUnitCap = INI_UNIT_CAPACITY;

    // What the player owns.
    internal List<UnitData>? mUnits;
    internal List<ItemData>? mItems;
    private readonly Dictionary<long, UnitData> mUniqueID2UnitData = new();
    private readonly Dictionary<string, ItemData> mID2ItemData = new();
    private readonly ItemData?[] mInventory = new ItemData?[INVENTORY_SIZE];
    private readonly List<PartyData> mPartys =
    [
        .. Enumerable.Range(0, (int)PlayerPartyTypes.Max)
            .Select(i => new PartyData((PlayerPartyTypes)i) { Name = "Party" + (i + 1), PartyType = (PlayerPartyTypes)i }),
    ];
    private readonly List<string> mSkins = [];
    internal List<BondData> mBondDatas = [];
    private readonly List<ExpansionPurchaseData> mExpansions = [];
    internal readonly CombatPowerData combatPowerData = new();

    public string Name { get => mName; set => mName = value; }
    public string CUID => mCuid;
    public string OkyakusamaCode => mCuid;
    public string FUID => mFuid;
    public string? TUID => mTuid;
    public long TuidExpiredAt => mTuidExpiredAt;
    public int LoginCount => mLoginCount;
    public int NewGameAt => mNewGameAt;
    public DateTime NewGameAtDateTime => TimeManager.FromUnixTime(mNewGameAt);
    public int PlayerPaidAmount => mPlayerPaidAmount;
    public int FirstChargeStatus { get => mFirstChargeStatus; set => mFirstChargeStatus = value; }
    public string SelectedAward { get => mSelectedAward; set => mSelectedAward = value; }

    public int Lv => mLv;
    public int Exp => mExp;
    public int Gold => mGold;
    public int FreeCoin => mFreeCoin;
    public int PaidCoin => mPaidCoin;
    public int ComCoin => mComCoin;
    public int Coin => mFreeCoin + mPaidCoin + mComCoin;
    public int TourCoin => mTourCoin;
    public int ArenaCoin => mArenaCoin;
    public int MultiCoin => mMultiCoin;
    public int AbilityPoint => mAbilityPoint;
    public int PiecePoint => mPiecePoint;
    public int VipRank => mVipRank;
    public int VipPoint => mVipPoint;

    public int Stamina => mStamina.val;
    public int StaminaMax => mStamina.valMax;
    public long StaminaRecverySec => mStamina.interval;
    public long StaminaAt => mStamina.at;
    public int StaminaStockCap => Fix.StaminaStockCap;

    /// <summary>How much of that stamina the crew can still hold.</summary>
    public int StaminaToGain(int amount) => Math.Clamp(StaminaStockCap - Stamina, 0, amount);

    public int CaveStamina => mCaveStamina.val;
    public int CaveStaminaMax => mCaveStamina.valMax;
    public long CaveStaminaRecverySec => mCaveStamina.interval;
    public long CaveStaminaAt => mCaveStamina.at;
    public int CaveStaminaStockCap => Fix.CaveStaminaStockCap;
    public int AbilityRankUpCountNum => mAbilityRankUpCount.val;
    public int AbilityRankUpCountMax => mAbilityRankUpCount.valMax;
    public long AbilityRankUpCountRecverySec => mAbilityRankUpCount.interval;
    public long AbilityRankUpCountAt => mAbilityRankUpCount.at;
    public int ChallengeArenaNum => mChallengeArenaNum;
    public long ChallengeArenaAt => mChallengeArenaTimer.at;
    public int ChallengeArenaMax => Fix.ChallengeArenaMax;
    public long ChallengeArenaCoolDownSec => Fix.ChallengeArenaCoolDownSec;
    public int ChallengeTourNum => mTourNum;
    public int ChallengeTourMax => Fix.ChallengeTourMax;
    public int ChallengeMultiNum => mChallengeMultiNum;
    public int ChallengeMultiMax => Fix.ChallengeMultiMax;
    public int StaminaBuyNum => mStaminaBuyNum;
    public int GoldBuyNum => mGoldBuyNum;
    public int UnitCap => mUnitCap;

    public List<UnitData>? Units => mUnits;
    public int UnitNum => mUnits?.Count ?? 0;

    /// <summary>What the player can still use: things whose time is over are left out.</summary>
    public List<ItemData> Items => mItems?.FindAll(item => item.Param is { IsExpire: false }) ?? [];

    public ItemData?[] Inventory => [.. mInventory];
    public List<PartyData> Partys => mPartys;
    public List<string> Skins => mSkins;
    public List<BondData> BondDatas => mBondDatas;
    public List<ExpansionPurchaseData> Expansions => mExpansions;
    public bool IsNeedToCombatPowerRequest => combatPowerData.IsChanged;

    private static GameManager Hub => GameManager.Instance;
    private static MasterParam Master => GameManager.Instance.MasterParam;
    private static FixParam Fix => GameManager.Instance.MasterParam.FixParam;
}
