namespace VIDA;

/// <summary>
/// One combatant: of the party, a guest, an enemy, a gimmick or a thing that breaks. Its rules lie in the other files of this
/// class, one a subject; here is what it remembers. A unit is never removed during a battle: flags say that it is gone.
/// </summary>
public partial class Unit : BaseObject
{
    // Who it is.
    private string? mUnitName;
    private string? mUniqueName;
    private UnitData mUnitData;
    private EUnitSide mSide;
    private long mUnitFlag;
    private EUseSkillFlag mUseSkillFlag;
    private EUnitCommandFlag mCommandFlag;
    private NPCSetting? mSettingNPC;
    private int mUnitIndex;
    private int mTeamId;
    private FriendStates mFriendStates;
    private string? mParentUniqueName;
    private string[]? mTags;
    public List<string>? mNotifyUniqueNames;
    public int OwnerPlayerIndex;
    public bool IsPartyMember;

    /// <summary>Waits on the bench.</summary>
    public bool IsSub;

    // Where it stands.
    private IntVector2 mGridPosition;
    private IntVector2 mGridPositionTurnStart;
    private IntVector2 mGridPositionInit;
    private EUnitDirection mTurnStartDir;
    public EUnitDirection Direction;

    /// <summary>The facing when the current skill began: knockback goes by it.</summary>
    public EUnitDirection SkillStartDirection;

    // What it can take.
    private readonly BaseStatus mMaximumStatus = new();
    private readonly BaseStatus mMaximumStatusWithMap = new();
    private readonly BaseStatus mCurrentStatus = new();
    private int mMaximumStatusHp;
    private int mUnitChangedHp;
    private int mKeepHp;
    private int mOverKillDamage;
    private int mTowerStartHP;
    private long mBossLongBaseMaxHP;
    private long mBossLongMaxHP;
    private long mBossLongCurHP;
    private bool mIsRaidBoss;
    private bool mNeedDead;

    // What its AI follows.
    private int mSearched;
    private readonly List<AIParam> mAI = new(MAX_AI);
    private readonly AIActionTable mAIActionTable = new();
    private int mAIActionIndex;
    private int mAIActionTurnCount;
    private readonly AIPatrolTable mAIPatrolTable = new();
    private int mAIPatrolIndex;
    private SkillData? mAIForceSkill;
    public Unit? Target;

    /// <summary>The cell of the treasure that the AI heads for.</summary>
    public Grid? TreasureGainTarget;

    // Things that break, and units made during the battle.
    private MapBreakObj? mBreakObj;
    private string? mCreateBreakObjId;
    private int mCreateBreakObjClock;
    private int mInfinitySpawnTag = -1;
    private int mInfinitySpawnDeck;
    private DynamicTransformUnitParam? mDtuParam;
    private Unit? mDtuFromUnit;
    private int mDtuRemainTurn;

    // What lies on it.
    private readonly List<BuffAttachment> mBuffAttachments = new(8);
    private readonly List<CondAttachment> mCondAttachments = new(8);
    private EUnitCondition mCurrentCondition;
    private EUnitCondition mDisableCondition;
    private List<UnitShield> mShields = [];
    private List<UnitMhmDamage> mMhmDamageLists = [];
    private readonly List<UnitInsp> mInspInsList = [];
    private readonly List<UnitInsp> mInspUseList = [];
    private readonly List<UnitForcedTargeting> mFtgtTargetList = [];
    private readonly List<UnitForcedTargeting> mFtgtFromList = [];
    private Unit? mRageTarget;
    private List<UnitProtect> mProtects = [];
    private List<UnitProtect> mGuards = [];
    private int mProtectDamageCount;
    private int mDeathCount;
    private int mAutoJewel;
    public BuffBit CondLinkageBuff = new();
    public BuffBit CondLinkageDebuff = new();

    // What it yields.
    private UnitDrop mDrop = new();
    private UnitSteal mSteal = new();
    private bool mIsWithdrawDrop;
    private bool mDropDirection;

    // When it comes, moves and acts.
    private EventTrigger? mEventTrigger;
    private List<UnitEntryTrigger>? mEntryTriggers;
    private bool mEntryTriggerAndCheck;
    private int mWaitEntryClock;
    private int mMoveWaitTurn;
    private int mActionCount;
    private int mTurnCount;
    private int mKillCount;
    private int mChargeTime;
    private SkillData? mCastSkill;
    private SkillData? mPushCastSkill;
    private int mCastTime;
    private int mCastIndex;
    private Unit? mUnitTarget;
    private Grid? mGridTarget;
    private GridMap<bool>? mCastSkillGridMap;
    private bool mReqRevive;
    private MySound.Voice? mBattleVoice;

    // What it can do.
    private readonly OrderedDictionary<SkillData, int> mSkillUseCount = [];
    private readonly List<SkillData> mJudgeHpLists = [];
    private readonly List<AbilityChange> mAbilityChangeLists = [];
    private List<AbilityData>? mBattleAbilitys;
    private List<SkillData>? mBattleSkills;
    private readonly List<AbilityData> mAddedAbilitys = [];
    private readonly List<SkillData> mAddedSkills = [];
    private readonly List<SkillData> mAdditionalSkills = [];
    private readonly List<SkillData> mRevivalAddSkills = [];
    private readonly List<SkillData> mAutoHpJudgeAddSkills = [];
    private readonly List<UnitRevival> mSkillRevivalList = [];
    private readonly List<UnitAutoHpJudge> mSkillAutoHpJudgeList = [];
    private readonly List<UnitManipulate> mSkillManipulateList = [];
    private readonly List<SkillManipulatePierceParam> mSkillManipulatePierceSaveList = [];

    public bool IsUnitFlag(EUnitFlag flags) => (mUnitFlag & (long)flags) != 0;

    public void SetUnitFlag(EUnitFlag flags, bool on) => mUnitFlag = on ? mUnitFlag | (long)flags : mUnitFlag & ~(long)flags;

    public bool IsUseSkillFlag(EUseSkillFlag flags) => (mUseSkillFlag & flags) != 0;

    public void SetUseSkillFlag(EUseSkillFlag flags, bool on) => mUseSkillFlag = on ? mUseSkillFlag | flags : mUseSkillFlag & ~flags;

    public void ClearUseSkillFlag() => mUseSkillFlag = 0;

    public bool IsCommandFlag(EUnitCommandFlag flags) => (mCommandFlag & flags) != 0;

    public void SetCommandFlag(EUnitCommandFlag flags, bool on) => mCommandFlag = on ? mCommandFlag | flags : mCommandFlag & ~flags;

    /// <summary>Notes that the unit has moved; a retreat that moves is no longer one.</summary>
    public void SetCommandMoved()
    {
        SetUnitFlag(EUnitFlag.Escaped, false);
        SetUnitFlag(EUnitFlag.Moved, true);
        SetCommandFlag(EUnitCommandFlag.Move, true);
    }

    /// <summary>What skills are paid with; never below 0 nor above the maximum.</summary>
    public int Gems
    {
        get => mCurrentStatus.param.mp;
        set => mCurrentStatus.param.mp = (short)Math.Max(Math.Min(value, (int)mMaximumStatus.param.mp), 0);
    }

    public void SetBossCurrentHP(long hp) => mBossLongCurHP = Math.Max(Math.Min(hp, mBossLongBaseMaxHP), 0);

    public void SetCreateBreakObj(string id, int clock) => (mCreateBreakObjId, mCreateBreakObjClock) = (id, clock);

    public int GetSearchRange() => mSearched;
    public void SetSearchRange(int value) => mSearched = value;

    public void BeginDropDirection() => mDropDirection = true;
    public void EndDropDirection() => mDropDirection = false;
    public bool IsDropDirection() => mDropDirection;

    /// <summary>How often each limited skill can still be used.</summary>
    public OrderedDictionary<SkillData, int> GetSkillUseCount() => mSkillUseCount;
}
