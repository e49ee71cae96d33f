/*
 * Describes one mission and decides whether a value carried between battles fulfils it. The marks
 * on EMissionType are read once into two tables. IsProgressMission first checks that the mission
 * may be carried over; CheckMissionValueAchievable then parses the target from TypeParam and
 * compares by the judge that FindJudge returns. IsMissionTypeAllowLose builds on the same check.
 */
using System.Globalization;
using System.Reflection;

namespace VIDA;

/// <summary>A mission of a quest, and its reward.</summary>
public class QuestBonusObjective
{
    public const string TXT_ID_SUFFIX_PROGRESS = "_PROGRESS";
    public const string TXT_ID_SUFFIX_PROGRESS_TARGET = "_PROGRESS_TARGET";
    public const string TXT_ID_SUFFIX_PROGRESS_OK = "_PROGRESS_OK";
    public const string TXT_ID_SUFFIX_PROGRESS_NG = "_PROGRESS_NG";

    public string item = "";
    public int itemNum;
    public RewardType itemType;
    public EMissionType Type;
    public string TypeParam = "";
    public bool IsTakeoverProgress;

    /// <summary>
    /// Holds null for a kind without the mark, so an unmarked kind and an unknown number look alike
    /// to callers.
    /// </summary>
    private static readonly Dictionary<EMissionType, QuestMissionTypeAttribute?> Kinds = Marks<QuestMissionTypeAttribute>();
    private static readonly Dictionary<EMissionType, TowerQuestMissionTypeAttribute?> Judges = Marks<TowerQuestMissionTypeAttribute>();

    public static QuestMissionTypeAttribute? GetQuestMissionTypeAttribute(EMissionType type) => Kinds.GetValueOrDefault(type);
    public static TowerQuestMissionTypeAttribute? GetTowerQuestMissionTypeAttribute(EMissionType type) => Judges.GetValueOrDefault(type);

    public bool IsMissionTypeExecSkill() => Type is EMissionType.KillstreakByUsingTargetItem or EMissionType.KillstreakByUsingTargetSkill
        or EMissionType.UseTargetSkill;

    /// <summary>Whether progress on it is carried from battle to battle.</summary>
    public bool IsProgressMission()
    {
        // IsTakeoverProgress is tested first, so FindJudge logs no error for missions that stay
        // within one battle.
        if (!IsTakeoverProgress || FindJudge() is not { } judge) return false;
        if (judge != QuestMissionProgressJudgeType.NotSupport) return true;
        DebugUtility.LogError($"このミッションはバトルを跨ぐ設定をサポートしていません。⇒ type : {(int)Type}");
        return false;
    }

    /// <summary>Whether a lost battle counts for it too.</summary>
    public bool IsMissionTypeAllowLose() => IsTakeoverProgress
        ? IsProgressMission() && Type != EMissionType.Finisher
        : Type is EMissionType.Killstreak or EMissionType.TotalDamagesTakenMin or EMissionType.TotalDamagesMin or EMissionType.TargetKillstreak
            or EMissionType.BreakObjClashMin or EMissionType.TotalGetGemCount_Over;

    public bool CheckMissionValueAchievable(int missions_val)
    {
        if (!IsProgressMission()) return false;
        // Stays 0 for kinds without a number and when parsing fails.
        int target = 0;
        switch (GetQuestMissionTypeAttribute(Type)?.ValueType)
        {
            case QuestMissionValueType.ValueIsKeyAndIntValue: TryGetKeyValue(out _, out target); break;
            case QuestMissionValueType.ValueIsInt: TryGetIntValue(out target); break;
        }
        return FindJudge() switch
        {
            QuestMissionProgressJudgeType.GreatorEqual => missions_val >= target,
            QuestMissionProgressJudgeType.Greator => missions_val > target,
            QuestMissionProgressJudgeType.LessEqual => missions_val <= target,
            QuestMissionProgressJudgeType.Less => missions_val < target,
            QuestMissionProgressJudgeType.Equal => missions_val == target,
            QuestMissionProgressJudgeType.EqualZero => missions_val == 0,
            _ => false,
        };
    }

    /// <summary>Outside battle the coming challenge counts already.</summary>
    public bool CheckHomeMissionValueAchievable(int missions_val) =>
        CheckMissionValueAchievable(missions_val + (Type == EMissionType.ChallengeCountMax ? 1 : 0));

    public bool TryGetIntValue(out int value) => int.TryParse(TypeParam, CultureInfo.InvariantCulture, out value);

    /// <summary>
    /// Needs at least two parts and ignores any after the second. "a,x" returns false but still
    /// leaves the key a, with value 0, so callers should go by the result.
    /// </summary>
    public bool TryGetKeyValue(out string key, out int value)
    {
        (key, value) = ("", 0);
        if (!TryGetArray(out string[] parts) || parts.Length < 2) return false;
        key = parts[0];
        return int.TryParse(parts[1], CultureInfo.InvariantCulture, out value);
    }

    public bool TryGetArray(out string[] values)
    {
        values = [];
        if (string.IsNullOrEmpty(TypeParam))
        {
            DebugUtility.LogError("条件が設定されていません。");
            return false;
        }
        // Removes spaces inside entries too, so "a b, c" gives ab and c. Empty entries are kept:
        // "a,,b" gives three.
        values = TypeParam.Replace(" ", "", StringComparison.Ordinal).Split(',', StringSplitOptions.TrimEntries);
        return true;
    }

    private QuestMissionProgressJudgeType? FindJudge()
    {
        if (GetTowerQuestMissionTypeAttribute(Type) is { } mark) return mark.ProgressJudgeType;
        DebugUtility.LogError($"塔ではサポートされていないミッションです。⇒ type : {(int)Type}");
        return null;
    }

    /// <summary>
    /// ToDictionary throws on a repeated key, so two members of EMissionType sharing a number would
    /// break this class's static setup.
    /// </summary>
    private static Dictionary<EMissionType, T?> Marks<T>() where T : Attribute =>
        Enum.GetValues<EMissionType>().ToDictionary(static type => type, static type => typeof(EMissionType).GetField($"{type}")!.GetCustomAttribute<T>());
}
