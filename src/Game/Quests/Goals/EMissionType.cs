/*
 * Lists the kinds of mission and ties each to two marks that QuestBonusObjective reads by
 * reflection into lookup tables. The first mark tells CheckMissionValueAchievable whether to parse
 * a number out of TypeParam as the target. The second gives the comparison between that target and
 * a value carried from battle to battle. A kind without the second mark, or marked NotSupport,
 * cannot be carried over. The tables are keyed by value, so every member needs a number of its
 * own.
 */
namespace VIDA;

/// <summary>What a mission asks for. Its marks say how its parameter is read and how progress on it is judged across battles.</summary>
public enum EMissionType
{
    /// <summary>
    /// NotSupport refuses a carry-over: with IsTakeoverProgress set, IsProgressMission logs an
    /// error and returns false, so the carried value is not judged and a lost battle does not
    /// count.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsNone), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    KillAllEnemy = 0,

    /// <summary>
    /// EqualZero needs no target, which is why a kind without a parameter can be carried: 0 passes
    /// and 1 fails.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsNone), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    NoDeath = 1,

    /// <summary>
    /// The limit itself still passes: with TypeParam "5", a carried 5 is accepted and 6 is not.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    LimitedTurn = 2,

    /// <summary>
    /// With no judge mark, FindJudge logs its own error and returns null, and IsProgressMission
    /// ends in false just as it does for NotSupport.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsInt)]
    ComboCount = 3,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    MaxSkillCount = 4,

    [QuestMissionType(QuestMissionValueType.ValueIsInt)]
    MaxItemCount = 5,

    /// <summary>
    /// The number is parsed but EqualZero does not compare with it: with TypeParam "3", a carried 0
    /// passes and a carried 1 fails.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    MaxPartySize = 6,

    /// <summary>
    /// CheckMissionValueAchievable does not parse an enum name. The target stays 0, which does no
    /// harm because EqualZero looks at the carried value alone.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsEnumName), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    LimitedUnitElement = 7,

    [QuestMissionType(QuestMissionValueType.ValueIsString), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    LimitedUnitID = 8,

    [QuestMissionType(QuestMissionValueType.ValueIsNone)]
    NoMercenary = 9,

    /// <summary>
    /// May count after a lost battle while it is not carried over, since IsMissionTypeAllowLose
    /// names it; set to carry over, it stops at NotSupport.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    Killstreak = 10,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    TotalHealHPMax = 11,

    /// <summary>
    /// A loss counts for it only when progress is carried over, because the list for single battles
    /// in IsMissionTypeAllowLose leaves it out.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.GreatorEqual)]
    TotalHealHPMin = 12,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    TotalDamagesTakenMax = 13,

    /// <summary>
    /// A lost battle counts either way: the list for single battles names it, and GreatorEqual lets
    /// it be carried over.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.GreatorEqual)]
    TotalDamagesTakenMin = 14,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    TotalDamagesMax = 15,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.GreatorEqual)]
    TotalDamagesMin = 16,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    LimitedCT = 17,

    [QuestMissionType(QuestMissionValueType.ValueIsInt)]
    LimitedContinue = 18,

    [QuestMissionType(QuestMissionValueType.ValueIsNone)]
    NoNpcDeath = 19,

    /// <summary>
    /// Written as a key and a number, so "a,3" yields the key a and the number 3 through
    /// TryGetKeyValue.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsKeyAndIntValue), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    TargetKillstreak = 20,

    [QuestMissionType(QuestMissionValueType.ValueIsString)]
    NoTargetDeath = 21,

    /// <summary>
    /// The check on a carried value uses the number and drops the key: with "a,2", a carried 2
    /// passes and 3 fails.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsKeyAndIntValue), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    BreakObjClashMax = 22,

    /// <summary>
    /// The mirror of BreakObjClashMax: with "a,2", a carried 1 fails and 2 passes. A loss can count
    /// for this one even without carry-over.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsKeyAndIntValue), TowerQuestMissionType(QuestMissionProgressJudgeType.GreatorEqual)]
    BreakObjClashMin = 23,

    [QuestMissionType(QuestMissionValueType.ValueIsString)]
    WithdrawUnit = 24,

    [QuestMissionType(QuestMissionValueType.ValueIsNone)]
    UseMercenary = 25,

    [QuestMissionType(QuestMissionValueType.ValueIsString), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    LimitedUnitID_MainOnly = 26,

    [QuestMissionType(QuestMissionValueType.ValueIsNone), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    MissionAllCompleteAtOnce = 27,

    /// <summary>
    /// TryGetArray can split such a list, "a, b" giving a and b. The check on a carried value does
    /// not read it and tests for 0.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsStringArray), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyTargetArtifactType = 28,

    [QuestMissionType(QuestMissionValueType.ValueIsStringArray), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyTargetArtifactType_MainOnly = 29,

    [QuestMissionType(QuestMissionValueType.ValueIsStringArray), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyTargetJobs = 30,

    [QuestMissionType(QuestMissionValueType.ValueIsStringArray), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyTargetJobs_MainOnly = 31,

    [QuestMissionType(QuestMissionValueType.ValueIsString), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyTargetUnitBirthplace = 32,

    [QuestMissionType(QuestMissionValueType.ValueIsString), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyTargetUnitBirthplace_MainOnly = 33,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyTargetSex = 34,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyTargetSex_MainOnly = 35,

    [QuestMissionType(QuestMissionValueType.ValueIsNone), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyHeroUnit = 36,

    [QuestMissionType(QuestMissionValueType.ValueIsNone), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyHeroUnit_MainOnly = 37,

    /// <summary>
    /// Can be carried over, yet IsMissionTypeAllowLose excludes it by name, so a lost battle does
    /// not count for it in either case.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsString), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    Finisher = 38,

    [QuestMissionType(QuestMissionValueType.ValueIsInt)]
    TotalGetTreasureCount = 39,

    /// <summary>
    /// IsMissionTypeExecSkill groups this with KillstreakByUsingTargetSkill and UseTargetSkill; a
    /// new kind of that sort has to be added there as well.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsString)]
    KillstreakByUsingTargetItem = 40,

    [QuestMissionType(QuestMissionValueType.ValueIsString)]
    KillstreakByUsingTargetSkill = 41,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    MaxPartySize_IgnoreFriend = 42,

    [QuestMissionType(QuestMissionValueType.ValueIsNone), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    NoAutoMode = 43,

    [QuestMissionType(QuestMissionValueType.ValueIsNone)]
    NoDeath_NoContinue = 44,

    [QuestMissionType(QuestMissionValueType.ValueIsStringArray)]
    OnlyTargetUnits = 45,

    [QuestMissionType(QuestMissionValueType.ValueIsStringArray)]
    OnlyTargetUnits_MainOnly = 46,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    LimitedTurn_Leader = 47,

    [QuestMissionType(QuestMissionValueType.ValueIsStringArray)]
    NoDeathTargetNpcUnits = 48,

    [QuestMissionType(QuestMissionValueType.ValueIsInt)]
    UseTargetSkill = 49,

    [QuestMissionType(QuestMissionValueType.ValueIsInt)]
    TotalKillstreakCount = 50,

    /// <summary>
    /// This and TotalGetGemCount_Less both include their target, so with TypeParam "10" a carried
    /// 10 passes either one.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.GreatorEqual)]
    TotalGetGemCount_Over = 51,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    TotalGetGemCount_Less = 52,

    [QuestMissionType(QuestMissionValueType.ValueIsInt)]
    TeamPartySizeMax_IncMercenary = 53,

    [QuestMissionType(QuestMissionValueType.ValueIsInt)]
    TeamPartySizeMax_NoMercenary = 54,

    /// <summary>
    /// CheckHomeMissionValueAchievable adds 1 for this kind. With TypeParam "3", a carried 2 is
    /// judged as 3 and passes, while a carried 3 is judged as 4 and fails.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    ChallengeCountMax = 55,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    DeathCountMax = 56,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    DamageOver = 57,

    [QuestMissionType(QuestMissionValueType.ValueIsStringArray), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    SurviveUnit = 58,

    [QuestMissionType(QuestMissionValueType.ValueIsKeyAndIntValue), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    KillTargetEnemy = 59,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    TakenDamageLessEqual = 60,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.GreatorEqual)]
    TakenDamageGreatorEqual = 61,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    LimitedTurnLessEqualPartyOnly = 62,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.GreatorEqual)]
    LimitedTurnGreatorEqualPartyOnly = 63,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    KillEnemy = 64,

    /// <summary>
    /// With TypeParam "4", a carried 3 fails and 4 passes. Without carry-over a lost battle does
    /// not count.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.GreatorEqual)]
    BreakObj = 65,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.LessEqual)]
    LimitedTurnLessEqualPartyAndNPC = 66,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.GreatorEqual)]
    LimitedTurnGreatorEqualPartyAndNPC = 67,

    /// <summary>
    /// Shares EqualZero with its opposite, NoAutoMode, so 0 has to be the passing value for both
    /// and the carried number must be counted differently for each.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsNone), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    OnlyAutoMode = 68,

    /// <summary>
    /// NotSupport confines this kind to a single battle, and since IsMissionTypeAllowLose does not
    /// name it, a loss does not count.
    /// </summary>
    [QuestMissionType(QuestMissionValueType.ValueIsNone), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    DefeatOne = 69,

    [QuestMissionType(QuestMissionValueType.ValueIsStringArray), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    DefeatOne_OnlyTargetUnits = 70,

    [QuestMissionType(QuestMissionValueType.ValueIsStringArray), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    DefeatOne_OnlyTargetUnits_MainOnly = 71,

    [QuestMissionType(QuestMissionValueType.ValueIsString), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    DefeatOne_LimitedUnitID = 72,

    [QuestMissionType(QuestMissionValueType.ValueIsEnumName), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    DefeatOne_LimitedUnitElement = 73,

    [QuestMissionType(QuestMissionValueType.ValueIsString), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    DefeatOne_OnlyTargetUnitBirthplace = 74,

    [QuestMissionType(QuestMissionValueType.ValueIsString), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    DefeatOne_OnlyTargetUnitBirthplace_MainOnly = 75,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    DefeatOne_OnlyTargetSex = 76,

    [QuestMissionType(QuestMissionValueType.ValueIsInt), TowerQuestMissionType(QuestMissionProgressJudgeType.NotSupport)]
    DefeatOne_OnlyTargetSex_MainOnly = 77,

    [QuestMissionType(QuestMissionValueType.ValueIsString), TowerQuestMissionType(QuestMissionProgressJudgeType.EqualZero)]
    DefeatOne_LimitedUnitID_MainOnly = 78,
}
