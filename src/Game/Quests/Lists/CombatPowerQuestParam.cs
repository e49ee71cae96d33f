namespace VIDA;

/// <summary>How strong the player must be before a quest or a chapter opens.</summary>
public partial class CombatPowerQuestParam
{
    private string mIname;
    private eQuestInameType mQuestInameType;
    private string mQuestIname;
    private eCombatPowerType mType;
    private int mNum;
    private string mUnitGroupId;
    private string mUnitId;
    private UnitGroupParam? mUnitGroupParam;

    public string Iname => mIname;
    public eQuestInameType QuestInameType => mQuestInameType;
    public string QuestIname => mQuestIname;
    public eCombatPowerType Type => mType;
    public int Num => mNum;
    public string UnitGroupId => mUnitGroupId;
    public string UnitId => mUnitId;

    public UnitGroupParam? UnitGroupParam =>
        string.IsNullOrEmpty(mUnitGroupId) ? null : mUnitGroupParam ??= GameManager.Instance.MasterParam.GetUnitGroup(mUnitGroupId);

    public bool Deserialize(JSON_CombatPowerQuestParam? json)
    {
        if (json == null) return false;
        (mIname, mQuestInameType, mQuestIname) = (json.iname, (eQuestInameType)json.quest_iname_type, json.quest_iname);
        mType = (eCombatPowerType)json.type;
        mNum = json.num;
        mUnitGroupId = json.unit_group_id;
        mUnitId = json.unit_id;
        return true;
    }

    public static void Deserialize(ref List<CombatPowerQuestParam>? list, JSON_CombatPowerQuestParam[]? jsons) =>
        RecordTable.Refill(ref list, jsons, static (param, json) => param.Deserialize(json));

    public static CombatPowerQuestParam? GetCombatPowerQuestParamByIname(string? iname) => Find(param => param.Iname == iname);
    public static CombatPowerQuestParam? GetCombatPowerQuestParamByArea(string? iname) => Find(eQuestInameType.Area, iname);
    public static CombatPowerQuestParam? GetCombatPowerQuestParamByQuest(string? iname) => Find(eQuestInameType.Quest, iname);

    public static List<CombatPowerQuestConditionResult>? JudgeUnlockTargetQuests() => Judge(eQuestInameType.Quest, CombatPowerQuestConditionResult.JudgeByQuest);

    public static List<CombatPowerQuestConditionResult>? JudgeUnlockTargetAreas() =>
        Judge(eQuestInameType.Area, static param => CombatPowerQuestConditionResult.JudgeByArea(param, true));

    public int CalcTargetCombatPower() => GameManager.GetInstanceIfInitialized()?.Player is not { } player ? 0
        : mType == eCombatPowerType.Unit ? CalcTargetUnitsCombatPower() : player.combatPowerData.Total(mType);

    public int CalcTargetUnitsCombatPower() => TargetUnits.Sum(static id => GameManager.Instance.Player.FindUnitDataByUnitID(id)?.CalcTotalParameter() ?? 0);

    public bool IsUnlockConditionsMet(int combatPower) => combatPower >= mNum;

    /// <summary>Whether the locks of the chapters above do not stand in the way.</summary>
    public bool IsUnlockChapterConditions(ChapterParam? chapter, bool is_check_parent, CombatPowerQuestConditionResult result)
    {
        if (chapter == null || result.mIsAlreadyUnlocked) return true;
        if (CombatPowerQuestConditionResult.JudgeByArea(GetCombatPowerQuestParamByArea(chapter.iname), true) is { mIsUnlocked: false }) return false;
        return !is_check_parent || IsUnlockChapterConditions(chapter.parent, false, result);
    }

    /// <summary>The units that a lock on units counts.</summary>
    internal IEnumerable<string> TargetUnits => [.. string.IsNullOrEmpty(mUnitId) ? Array.Empty<string>() : [mUnitId], .. UnitGroupParam?.units ?? []];

    private static List<CombatPowerQuestParam>? All => GameManager.GetInstanceIfInitialized()?.CombatPowerQuestParamList;

    private static CombatPowerQuestParam? Find(eQuestInameType kind, string? iname) => Find(param => param.QuestInameType == kind && param.QuestIname == iname);
    private static CombatPowerQuestParam? Find(Predicate<CombatPowerQuestParam> suits) => All?.Find(suits);

    private static List<CombatPowerQuestConditionResult>? Judge(eQuestInameType kind, Func<CombatPowerQuestParam, CombatPowerQuestConditionResult?> judge) =>
        All?.Where(param => param.QuestInameType == kind).Select(judge).OfType<CombatPowerQuestConditionResult>().ToList();

    public enum eQuestInameType
    {
        None = 0,
        Area = 1,
        Quest = 2,
    }

    public enum eCombatPowerType
    {
        None = 0,
        Total = 1,
        Fire = 2,
        Water = 3,
        Thunder = 4,
        Wind = 5,
        Shine = 6,
        Dark = 7,
        Unit = 8,
    }
}

/// <summary>How far the player is from opening a lock.</summary>
public class CombatPowerQuestConditionResult
{
    public CombatPowerQuestParam mCombatPowerQuestParam;
    public QuestParam? mQuestParam;
    public ChapterParam? mChapterParam;

    /// <summary>The player is strong enough now, for this lock and those above it.</summary>
    public bool mIsUnlocked;

    /// <summary>The server knows that he was strong enough once.</summary>
    public bool mIsAlreadyUnlocked;

    public int mTargetValue;
    public int mCurrentValue;

    public static CombatPowerQuestConditionResult? JudgeByArea(CombatPowerQuestParam? param, bool check_parent)
    {
        if (GameManager.Instance.FindArea(param?.QuestIname) is not { } chapter) return null;
        var result = Judge(param!, chapter.CombatPowerValue, chapter.parent, checkParent: false);
        result.mChapterParam = chapter;
        return result;
    }

    public static CombatPowerQuestConditionResult? JudgeByQuest(CombatPowerQuestParam? param)
    {
        if (GameManager.Instance.FindQuest(param?.QuestIname) is not { } quest) return null;
        var result = Judge(param!, quest.CombatPowerValue, quest.Chapter, checkParent: true);
        result.mQuestParam = quest;
        return result;
    }

    private static CombatPowerQuestConditionResult Judge(CombatPowerQuestParam param, int known, ChapterParam? above, bool checkParent)
    {
        var result = new CombatPowerQuestConditionResult
        {
            mCombatPowerQuestParam = param,
            mTargetValue = param.Num,
            mCurrentValue = param.CalcTargetCombatPower(),
            mIsAlreadyUnlocked = known >= param.Num,
        };
        result.mIsUnlocked = param.IsUnlockConditionsMet(result.mCurrentValue) && param.IsUnlockChapterConditions(above, checkParent, result);
        return result;
    }
}
