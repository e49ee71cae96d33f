using Jx;

namespace VIDA;

/// <summary>
/// The simulation of one battle. The scene fills it from the server's start record, drives it step by step and plays back the
/// log that it writes. The same record, seeds and commands give the same battle on every device, so the order of every step,
/// of every list and of every random draw is part of its contract. Here is what it remembers; its rules lie in the other files
/// of this class, one a subject. Work values, traps and weather exist once per thread: a thread fights one battle at a time, and
/// many threads can fight side by side.
/// </summary>
public sealed partial class BattleCore
{
    public const int MAX_MAP = 3;
    public const int MAX_PARTY = 7;
    public const int MAX_ENEMY = 16;
    public const int MAX_ORDER = MAX_PARTY + MAX_ENEMY;
    public const int MAX_UNITS = MAX_PARTY + MAX_ENEMY;
    public const int DTU_NEST_MAX = 256;
    public const int GUILDRAID_ADDTURN_MAX = 255;

    // The quest.
    private QuestParam? mQuestParam = new();
    private long mBtlID;
    private string mUniqueKey = "";
    private RankingQuestParam? mRankingQuestParam;
    private string[]? mQuestCampaignIds;
    private int mBtlFlags;

    // What the player did in it.
    private int mWinTriggerCount;
    private int mLoseTriggerCount;
    private readonly int[] mActionCounts = new int[2];
    private int mKillstreak;
    private int mMaxKillstreak;
    private Dictionary<string, int> mTargetKillstreakDict = [];
    private Dictionary<string, int> mMaxTargetKillstreakDict = [];
    private bool mPlayByManually;
    private bool mIsUseAutoPlayMode;
    private int mTotalHeal;
    private int mTotalDamagesTaken;
    private int mTotalDamages;
    private int mTotalDamagesTakenCount;
    private bool mIsDamageTakenCurrentSkill;
    private int mMaxDamage;
    private int mNumUsedItems;
    private int mNumUsedSkills;
    private int mContinueCount;
    private string? mFinisherIname;
    private readonly Dictionary<string, SkillExecLog> mSkillExecLogs = [];
    private Record? mRecord = new();

    // Its units. All lists hold the same objects; the first one is the list of record.
    private List<Unit> mAllUnits = new(MAX_UNITS);
    private int mNpcStartIndex;
    private int mEntryUnitMax;
    private readonly List<Unit> mUnits = new(MAX_UNITS);
    private List<Unit> mPlayer = new(MAX_PARTY);
    private List<Unit>[] mEnemys = [];
    private int mLeaderIndex = -1;
    private int mEnemyLeaderIndex = -1;
    private int mFriendIndex = -1;
    private readonly List<int> mMtLeaderIndexList = [];
    private FriendStates mFriendStates;
    private readonly List<Unit> mStartingMembers = [];
    private readonly List<Unit> mHelperUnits = new(MAX_ENEMY);
    private readonly List<Unit> mProtectUnits = new(MAX_ENEMY);
    private readonly List<Unit> mGuardUnits = new(MAX_ENEMY);
    private readonly List<SkillManipulateTarget> mSkillManipulateList = [];
    private readonly List<Unit> mSkillManipulateUnits = [];
    private readonly List<Unit> mForceBombTargetList = [];
    private readonly List<Unit> mTreasures = [];
    private readonly List<Unit> mGems = [];
    internal readonly List<Unit> KbDeadUnitLists = [];
    private readonly List<Unit> ProtectTargetList = [];

    // Its maps, clock and order.
    private List<BattleMap> mMap = new(MAX_MAP);
    private int mMapIndex;
    private List<Grid>? mGridLines;
    private readonly List<GimmickEvent> mGimmickEvents = [];
    public bool[]? EventTriggers;
    private int mClockTime;
    private int mClockTimeTotal;
    private List<OrderData> mOrder = new(MAX_ORDER);
    private int mCurrentTeamId;
    private int mMaxTeamId;
    private int AddBtlTrun;
    private bool mIsBossContinue;
    public readonly ItemData?[] mInventory = new ItemData?[5];
    private BattleLogServer? mLogs = new();

    // Its draws. While a skill is carried out, forecast or weighed by the AI, the damage generator draws.
    private uint mSeed;
    private RandXorshift mRand = new("mRand");
    private uint mSeedDamage;
    private readonly RandXorshift mRandDamage = new("mRandDamage");
    private RandXorshift? CurrentRand;

    // Other players.
    private int mMyPlayerIndex;
    private bool mMultiFinishLoad;
    private RESUME_STATE mResumeState;
    private bool mRequestAutoBattle;

    // Battles worked out without being shown.
    private bool mIsArenaSkip;
    private uint mArenaActionCountMax = 25;
    private uint mArenaActionCount;
    private string? mArenaQuestID;
    private Json_Battle? mArenaQuestJsonBtl;
    private bool mIsArenaCalc;
    private QuestResult mArenaCalcResult;
    private readonly List<int> mPrCalcResultPlayerHp = [];
    private readonly List<int> mPrCalcResultEnemyHp = [];
    private eArenaCalcType mArenaCalcTypeNext;
    private bool mHasEndedTurn;

    // Buffs taken from some and given to others.
    private bool IsEnableAagBuff;
    private bool IsEnableAagDebuff;
    private bool IsEnableAagBuffNegative;
    private bool IsEnableAagDebuffNegative;
    private readonly List<BuffAttachment> AagBuffAttachmentLists = [];
    private readonly List<Unit> AagTargetLists = [];

    // The target that a unit is forced to take, remembered between questions.
    private Unit? FtgtUnit;
    private string? FtgtSkillID;
    private IntVector2 FtgtPos;
    private bool IsValidFtgt;

    // What the AI works with. The grids are made on first use.
    private List<Unit>? mEnemyPriorities;
    private List<Unit>? mGimmickPriorities;
    private GridMap<int>? mMoveMap;
    private GridMap<bool>? mRangeMap;
    private GridMap<bool>? mScopeMap;
    private GridMap<bool>? mSearchMap;
    private GridMap<int>? mSafeMap;
    private GridMap<int>? mSafeMapEx;
    private readonly SkillMap mSkillMap = new();
    private readonly TrickMap mTrickMap = new();
    private readonly List<SkillResult> mSkillResults = [];
    private bool mIsEnableInvalidSkill;

    // Damages to a world boss, the largest first.
    private readonly List<int> mDamageList = [];
    private int mDamageListMax = int.MaxValue;

    /// <summary>Takes one text.</summary>
    public delegate void LogCallback(string text);

    public LogCallback? LogHandler { get; set; }
    public LogCallback? WarningHandler { get; set; }
    public LogCallback? ErrorHandler { get; set; }

    /// <summary>Ends the battle's life; it must not be used afterwards.</summary>
    public void Release()
    {
        if (Current == this) Current = null;
        mLogs?.Release();
        mLogs = null;
        mOrder = [];
        mRecord = null;
        mAllUnits = [];
        foreach (var map in mMap) map.Release();
        mMap = [];
        mMapIndex = 0;
        (mEnemys, mPlayer, mQuestParam) = ([], [], null);
    }

    private void DebugLog(string text) => LogHandler?.Invoke(text);
    private void DebugWarn(string text) => WarningHandler?.Invoke(text);
    private void DebugErr(string text) => ErrorHandler?.Invoke(text);

    /// <summary>Stops an operation that is called out of order, before it has changed anything.</summary>
    private void DebugAssert(bool condition, string text)
    {
        if (condition) return;
        DebugErr(text);
        throw new InvalidOperationException("[Assertion Failed] " + text);
    }
}
