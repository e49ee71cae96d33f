/*
 * Opens the battle state of a unit to the rest of the battle code. The setters store the value as
 * it is, with no check and no follow-up, so whoever writes must keep related values in step. The
 * lists are handed out themselves, not as copies, and changing one changes the unit. The getters
 * at the end store nothing here but pass on what mUnitData says.
 */
namespace VIDA;

public partial class Unit
{
    public string? UnitName { get => mUnitName; set => mUnitName = value; }

    /// <summary>The name of this placement, by which triggers and monitors find it.</summary>
    public string? UniqueName => mUniqueName;
    public UnitData UnitData => mUnitData;
    public EUnitSide Side { get => mSide; set => mSide = value; }
    /// <summary>
    /// All flags as one number; writing it replaces every flag at once. It must be a long, because
    /// EUnitFlag goes up to bit 33.
    /// </summary>
    public long UnitFlag { get => mUnitFlag; set => mUnitFlag = value; }
    public NPCSetting? SettingNPC => mSettingNPC;
    public int UnitIndex => mUnitIndex;
    public int TeamId { get => mTeamId; set => mTeamId = value; }
    public FriendStates FriendStates { get => mFriendStates; set => mFriendStates = value; }
    public string? ParentUniqueName => mParentUniqueName;
    public List<string>? NotifyUniqueNames => mNotifyUniqueNames;

    /// <summary>
    /// Three positions are kept: the present one here, the initial one in initX and initY, and the
    /// one at the start of the turn in startX and startY. The two axes are written separately, so
    /// the position is only whole again after both writes.
    /// </summary>
    public int x { get => mGridPosition.x; set => mGridPosition.x = value; }
    public int y { get => mGridPosition.y; set => mGridPosition.y = value; }
    public int initX { get => mGridPositionInit.x; set => mGridPositionInit.x = value; }
    public int initY { get => mGridPositionInit.y; set => mGridPositionInit.y = value; }
    public int startX { get => mGridPositionTurnStart.x; set => mGridPositionTurnStart.x = value; }
    public int startY { get => mGridPositionTurnStart.y; set => mGridPositionTurnStart.y = value; }
    /// <summary>
    /// Belongs with startX and startY: to put a unit back to where its turn began, the facing is
    /// needed as well as the cell.
    /// </summary>
    public EUnitDirection startDir { get => mTurnStartDir; set => mTurnStartDir = value; }

    public BaseStatus MaximumStatus => mMaximumStatus;
    public int MaximumStatusHp => mMaximumStatusHp;

    /// <summary>Its HP and gems are what the unit has left.</summary>
    public BaseStatus CurrentStatus => mCurrentStatus;
    public int UnitChangedHp { get => mUnitChangedHp; set => mUnitChangedHp = value; }
    public int KeepHp { get => mKeepHp; set => mKeepHp = value; }

    /// <summary>What the killing hit took beyond the HP that were left.</summary>
    public int OverKillDamage => mOverKillDamage;
    public int TowerStartHP { get => mTowerStartHP; set => mTowerStartHP = value; }
    /// <summary>
    /// Boss HP is held as long and may pass 2,147,483,647, the limit of the int in MaximumStatusHp.
    /// </summary>
    public long BossLongBaseMaxHP => mBossLongBaseMaxHP;
    public long BossLongMaxHP => mBossLongMaxHP;
    public long BossLongCurHP => mBossLongCurHP;
    public bool IsRaidBoss => mIsRaidBoss;
    public bool NeedDead => mNeedDead;

    /// <summary>
    /// May stand one past the last action: in a script of 3 that isn't looped, NextAIAction goes
    /// from 2 to 3, and IsAIActionTable is false from then on. A looped script returns to 0.
    /// </summary>
    public int AIActionIndex => mAIActionIndex;
    /// <summary>
    /// The current action is due once this reaches its turn value; moving to another action sets it
    /// back to 0.
    /// </summary>
    public int AIActionTurnCount => mAIActionTurnCount;
    /// <summary>
    /// Also runs past the end when the patrol isn't looped, so ask IsAIPatrolTable before using it
    /// as an index.
    /// </summary>
    public int AIPatrolIndex => mAIPatrolIndex;
    public SkillData? AIForceSkill => mAIForceSkill;

    public string? CreateBreakObjId => mCreateBreakObjId;
    public int CreateBreakObjClock => mCreateBreakObjClock;
    public int InfinitySpawnTag { get => mInfinitySpawnTag; set => mInfinitySpawnTag = value; }
    public int InfinitySpawnDeck { get => mInfinitySpawnDeck; set => mInfinitySpawnDeck = value; }
    public DynamicTransformUnitParam? DtuParam { get => mDtuParam; set => mDtuParam = value; }
    public Unit? DtuFromUnit { get => mDtuFromUnit; set => mDtuFromUnit = value; }
    public int DtuRemainTurn { get => mDtuRemainTurn; set => mDtuRemainTurn = value; }

    /// <summary>
    /// The weighing of skills reads this list: an active buff in here lowers the gain that another
    /// skill with the same buff type, calculation and param seems to bring.
    /// </summary>
    public List<BuffAttachment> BuffAttachments => mBuffAttachments;
    public List<CondAttachment> CondAttachments => mCondAttachments;
    public List<UnitShield> Shields => mShields;
    public List<UnitMhmDamage> MhmDamageLists => mMhmDamageLists;
    public List<UnitInsp> InspInsList => mInspInsList;
    public List<UnitInsp> InspUseList => mInspUseList;
    public List<UnitForcedTargeting> FtgtTargetList => mFtgtTargetList;
    public List<UnitForcedTargeting> FtgtFromList => mFtgtFromList;
    public Unit? RageTarget => mRageTarget;
    public List<UnitProtect> Protects => mProtects;
    public List<UnitProtect> Guards => mGuards;
    public int ProtectDamageCount { get => mProtectDamageCount; set => mProtectDamageCount = value; }
    public int DeathCount => mDeathCount;
    public int AutoJewel => mAutoJewel;

    public UnitDrop Drop => mDrop;
    public UnitSteal Steal => mSteal;
    public bool IsWithdrawDrop => mIsWithdrawDrop;

    public EventTrigger? EventTrigger => mEventTrigger;
    public List<UnitEntryTrigger>? EntryTriggers => mEntryTriggers;

    /// <summary>All entry triggers must hold; else any one does.</summary>
    public bool IsEntryTriggerAndCheck => mEntryTriggerAndCheck;

    /// <summary>It enters whatever its triggers say.</summary>
    public bool EntryUnit { get; private set; }
    public int WaitClock { get => mWaitEntryClock; set => mWaitEntryClock = value; }
    public int WaitMoveTurn { get => mMoveWaitTurn; set => mMoveWaitTurn = value; }
    public int ActionCount => mActionCount;
    public int TurnCount { get => mTurnCount; set => mTurnCount = value; }
    public int KillCount { get => mKillCount; set => mKillCount = value; }
    public int ChargeTime { get => mChargeTime; set => mChargeTime = value; }
    /// <summary>
    /// May be null; IsCastTiedToPlace is false then, as its pattern doesn't match null.
    /// </summary>
    public SkillData? CastSkill => mCastSkill;

    /// <summary>What flies in a line was aimed from where the unit stands, and is lost if it walks.</summary>
    internal bool IsCastTiedToPlace => CastSkill is { LineType: not ELineType.None };

    public int CastTime { get => mCastTime; set => mCastTime = value; }
    public int CastIndex => mCastIndex;
    public Unit? UnitTarget { get => mUnitTarget; set => mUnitTarget = value; }
    public Grid? GridTarget { get => mGridTarget; set => mGridTarget = value; }
    public GridMap<bool>? CastSkillGridMap { get => mCastSkillGridMap; set => mCastSkillGridMap = value; }
    public bool ReqRevive { get => mReqRevive; set => mReqRevive = value; }

    public List<SkillData> JudgeHpLists => mJudgeHpLists;
    /// <summary>
    /// ExecuteAbilityChange and UpdateAbilityChange edit this same list. After changing it
    /// elsewhere, call RefreshBattleAbilitysAndSkills as they do, or the abilities in use no longer
    /// match the chains.
    /// </summary>
    public List<AbilityChange> AbilityChangeLists => mAbilityChangeLists;
    /// <summary>
    /// GetFreeAbilityIID treats the ids in here as taken. An added ability must therefore be in the
    /// list before the next id is asked for, or two would share one.
    /// </summary>
    public List<AbilityData> AddedAbilitys => mAddedAbilitys;
    public List<UnitRevival> RevivalList => mSkillRevivalList;
    public List<UnitAutoHpJudge> AutoHpJudgeSkillList => mSkillAutoHpJudgeList;
    public List<UnitManipulate> SkillManipulate => mSkillManipulateList;
    public List<SkillManipulatePierceParam> SkillManipulateBreak => mSkillManipulatePierceSaveList;

    /// <summary>
    /// Looks at the Entried bit alone; EntryDead and UnitTransformed are bits of their own and must
    /// be asked for separately.
    /// </summary>
    public bool IsEntry => IsUnitFlag(EUnitFlag.Entried);
    public UnitParam UnitParam => mUnitData.UnitParam;
    /// <summary>
    /// Can be null. EffectTargets shows what that means for limits: a job limit lets such a unit
    /// pass, and its weapon is read from UnitParam.dbuki instead.
    /// </summary>
    public JobData? Job => mUnitData.CurrentJob;
    public int Lv => mUnitData.Lv;
    public SkillData? LeaderSkill => mUnitData.CurrentLeaderSkill;
    public EquipData[]? CurrentEquips => mUnitData.CurrentEquips;
    public EElement Element => mUnitData.Element;
    public JobTypes JobType => mUnitData.JobType;
    public RoleTypes RoleType => mUnitData.RoleType;
    public bool IsIntoUnit => mUnitData.IsIntoUnit;
    public bool IsThrow => mUnitData.IsThrow;
    public bool IsKnockBack => mUnitData.IsKnockBack;
    public bool IsChanging => mUnitData.IsChanging;
    /// <summary>
    /// Covers a missing UnitParam by answering Unit, but mUnitData itself must be there, as for the
    /// getters around it.
    /// </summary>
    public EUnitType UnitType => mUnitData.UnitParam?.type ?? EUnitType.Unit;
    public int GetCombination() => mUnitData.GetCombination();
}
