/*
 * Opens the state of the battle to the code around it, mostly as thin views of private fields.
 * Lists and dictionaries are handed out as they are, so a caller that changes one changes the
 * battle itself. The current map, its enemies, the leaders, the friend and the unit to act are
 * worked out from indexes and lists at each read, and are null where an index points nowhere. The
 * play mode switches, above all IsMultiPlay and IsMultiVersus, decide whether leaders and a friend
 * exist at all.
 */
namespace VIDA;

public sealed partial class BattleCore
{
    public string UniqueKey => mUniqueKey;
    public long BtlID => mBtlID;
    public string[]? QuestCampaignIds => mQuestCampaignIds;
    /// <summary>
    /// A ranking quest is told by the presence of its parameters alone; there is no separate flag
    /// to keep in step.
    /// </summary>
    public bool IsRankingQuest => mRankingQuestParam is not null;
    public RankingQuestParam? GetRankingQuestParam() => mRankingQuestParam;

    public int WinTriggerCount { get => mWinTriggerCount; set => mWinTriggerCount = value; }
    public int LoseTriggerCount { get => mLoseTriggerCount; set => mLoseTriggerCount = value; }
    public int Killstreak { get => mKillstreak; set => mKillstreak = value; }
    public int MaxKillstreak { get => mMaxKillstreak; set => mMaxKillstreak = value; }
    public Dictionary<string, int> TargetKillstreak { get => mTargetKillstreakDict; set => mTargetKillstreakDict = value; }
    public Dictionary<string, int> MaxTargetKillstreak { get => mMaxTargetKillstreakDict; set => mMaxTargetKillstreakDict = value; }
    public bool PlayByManually { get => mPlayByManually; set => mPlayByManually = value; }
    public bool IsUseAutoPlayMode { get => mIsUseAutoPlayMode; set => mIsUseAutoPlayMode = value; }
    public int TotalHeal { get => mTotalHeal; set => mTotalHeal = value; }
    public int TotalDamagesTaken { get => mTotalDamagesTaken; set => mTotalDamagesTaken = value; }
    public int TotalDamages { get => mTotalDamages; set => mTotalDamages = value; }
    public int TotalDamagesTakenCount { get => mTotalDamagesTakenCount; set => mTotalDamagesTakenCount = value; }
    public int MaxDamage { get => mMaxDamage; set => mMaxDamage = value; }
    public int NumUsedItems { get => mNumUsedItems; set => mNumUsedItems = value; }
    public int NumUsedSkills { get => mNumUsedSkills; set => mNumUsedSkills = value; }
    public int ContinueCount { get => mContinueCount; set => mContinueCount = value; }
    public string? FinisherIname { get => mFinisherIname; set => mFinisherIname = value; }
    public Dictionary<string, SkillExecLog> SkillExecLogs => mSkillExecLogs;

    /// <summary>Turns that the party has taken, with its guests.</summary>
    public int ActionCountTotal => mActionCounts[0] + mActionCounts[1];

    public List<Unit> AllUnits => mAllUnits;
    public int NpcStartIndex => mNpcStartIndex;
    public List<Unit> Units => mUnits;
    public List<Unit> Player => mPlayer;
    /// <summary>
    /// The enemies of the current map only, so the answer changes with mMapIndex. The cast to uint
    /// lets one comparison catch both ends: -1 becomes 4294967295 and fails like an index past the
    /// end, which gives null.
    /// </summary>
    public List<Unit>? Enemys => (uint)mMapIndex < (uint)mEnemys.Length ? mEnemys[mMapIndex] : null;
    /// <summary>
    /// A position in mPlayer, as FriendIndex is, so it holds only while the units before it stay in
    /// place. EnemyLeaderIndex counts within the enemies of the current map.
    /// </summary>
    public int LeaderIndex => mLeaderIndex;
    public int EnemyLeaderIndex => mEnemyLeaderIndex;
    public int FriendIndex => mFriendIndex;
    /// <summary>
    /// LeadTower refills this with one entry for each started player, in player order, and -1 for a
    /// player who owns no unit. Two players of whom the second has none give 0, -1 if the first
    /// player's unit heads the party.
    /// </summary>
    public List<int> MtLeaderIndexList => mMtLeaderIndexList;
    public List<Unit> StartingMembers => mStartingMembers;
    public List<Unit> HelperUnits => mHelperUnits;
    public List<Unit> ProtectUnits => mProtectUnits;
    public List<Unit> GuardUnits => mGuardUnits;
    public List<SkillManipulateTarget> SkillManipulateList => mSkillManipulateList;
    public List<Unit> SkillManipulateUnits => mSkillManipulateUnits;
    public List<Unit> ForceBombTargetList => mForceBombTargetList;

    public List<BattleMap> Map => mMap;
    public int MapIndex => mMapIndex;
    /// <summary>
    /// Guards the index like Enemys does, so callers must expect null before the first map or after
    /// the last.
    /// </summary>
    public BattleMap? CurrentMap => (uint)mMapIndex < (uint)mMap.Count ? mMap[mMapIndex] : null;
    public List<GimmickEvent> GimmickEventList => mGimmickEvents;
    public int ClockTime { get => mClockTime; set => mClockTime = value; }
    public int ClockTimeTotal { get => mClockTimeTotal; set => mClockTimeTotal = value; }
    public List<OrderData> Order => mOrder;
    /// <summary>
    /// The head of the order list is the one to act, so reordering or removing entry 0 changes
    /// CurrentUnit as well.
    /// </summary>
    public OrderData? CurrentOrderData => mOrder.Count > 0 ? mOrder[0] : null;
    public Unit? CurrentUnit => CurrentOrderData?.Unit;
    public int CurrentTeamId { get => mCurrentTeamId; set => mCurrentTeamId = value; }
    public int MaxTeamId { get => mMaxTeamId; set => mMaxTeamId = value; }
    /// <summary>
    /// The log must have been set up before this is read; the exclamation mark only quiets the
    /// compiler and checks nothing.
    /// </summary>
    public BattleLogServer Logs => mLogs!;

    public int MyPlayerIndex => mMyPlayerIndex;
    public bool SyncStart { get; set; }
    public bool MultiFinishLoad { get => mMultiFinishLoad; set => mMultiFinishLoad = value; }
    /// <summary>
    /// Takes away Friend, and both leaders too unless IsMultiVersus is set; IsMultiLeaderSkill
    /// brings back only the party's own. Set it before the passive skills are laid, since they
    /// start from these units.
    /// </summary>
    public bool IsMultiPlay { get; set; }
    public bool IsMultiVersus { get; set; }
    public bool IsRankMatch { get; set; }
    /// <summary>
    /// Makes BeginBattlePassiveSkill give each player's first unit the lead, in place of the single
    /// Leader.
    /// </summary>
    public bool IsMultiTower { get; set; }
    public bool IsVSForceWin { get; set; }
    public bool IsVSForceWinComfirm { get; set; }
    public bool IsForcedParty { get; set; }
    public RESUME_STATE ResumeState { get => mResumeState; set => mResumeState = value; }
    /// <summary>
    /// True in the WAIT state alone; other resume states do not count.
    /// </summary>
    public bool IsResume => mResumeState == RESUME_STATE.WAIT;
    public void SetResumeWait() => mResumeState = RESUME_STATE.WAIT;
    public bool IsAutoBattle { get; set; }
    public bool StartIsAutoMulti { get; set; }
    public bool IsUnitRestart { get; private set; }
    public bool EntryBattleMultiPlayTimeUp { get; set; }
    public bool MultiPlayDisconnectAutoBattle { get; set; }
    public uint VersusTurnMax { get; set; }
    public uint VersusTurnCount { get; set; }
    public uint VersusOnceAgainTurnCount { get; set; }

    public bool IsArenaSkip { get => mIsArenaSkip; set => mIsArenaSkip = value; }
    public uint ArenaActionCount => mArenaActionCount;
    public bool IsArenaCalc => mIsArenaCalc;
    public QuestResult ArenaCalcResult => mArenaCalcResult;

    /// <summary>The party's leader. Nobody leads a party of several players, unless the quest allows it.</summary>
    public Unit? Leader => !IsMultiPlay || IsMultiLeaderSkill || IsMultiVersus ? mPlayer.ElementAtOrDefault(mLeaderIndex) : null;

    /// <summary>
    /// Follows the current map through Enemys. Without a map, or with an index outside the list,
    /// there is no leader and the result is null.
    /// </summary>
    public Unit? EnemyLeader => !IsMultiPlay || IsMultiVersus ? Enemys?.ElementAtOrDefault(mEnemyLeaderIndex) : null;

    /// <summary>The unit lent by another player.</summary>
    public Unit? Friend => IsMultiPlay ? null : mPlayer.ElementAtOrDefault(mFriendIndex);

    /// <summary>
    /// Having a friend's unit is not enough: the lender must also be in the Friend state. In
    /// multiplay this is false, as Friend is null there.
    /// </summary>
    public bool IsFriendStatus => Friend is not null && mFriendStates == FriendStates.Friend;

    /// <summary>
    /// The enum value is the position of a bit, not a mask: a flag of value 3 is read by shifting
    /// right by 3 and keeping the lowest bit.
    /// </summary>
    public bool IsBattleFlag(EBattleFlag flag) => (mBtlFlags >> (int)flag & 1) != 0;

    /// <summary>
    /// Touches one bit and leaves the others. For a flag of value 2 the mask is 4, so flags 1
    /// become 5 when it is set and 1 again when it is cleared. Values must stay below 32, because
    /// shifting an int wraps around there.
    /// </summary>
    public void SetBattleFlag(EBattleFlag flag, bool on) =>
        mBtlFlags = on ? mBtlFlags | 1 << (int)flag : mBtlFlags & ~(1 << (int)flag);

    public bool IsInitialized => IsBattleFlag(EBattleFlag.Initialized);
    public bool IsMapCommand => IsBattleFlag(EBattleFlag.MapCommand);
    public bool IsBattle => IsBattleFlag(EBattleFlag.Battle);

    /// <summary>
    /// Gives the first item with this ID and passes over empty slots. An empty ID finds nothing.
    /// </summary>
    public ItemData? FindInventoryByItemID(string iname) =>
        string.IsNullOrEmpty(iname) ? null : Array.Find(mInventory, item => item?.ItemID == iname);

    public void RemoveLog() => Logs.RemoveLog();
}
