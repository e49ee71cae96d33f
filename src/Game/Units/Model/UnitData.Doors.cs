/*
 * Keeps a unit's doors and answers whether the conditions for opening one are met. CanUnlockTobira
 * joins the demands on the door of category Unlock and leaves its conditions to
 * MeetsTobiraConditions, which turns what ErrorsOf finds into a list of errors. These checks
 * change nothing on the unit; doors come in through SetTobiraData or DtuTobiraCopyTo. The number
 * of open doors is also read by GetLevelCap, so it bears on the highest level.
 */
namespace VIDA;

// The doors of the unit.
public partial class UnitData
{
    private List<TobiraData> mTobiraData = [];
    private int mUnlockTobiraNum;
    private List<AbilityData> mTobiraMasterAbilitys = [];

    public List<TobiraData> TobiraData => mTobiraData;

    /// <summary>Abilities that doors taught.</summary>
    public List<AbilityData> TobiraMasterAbilitys => mTobiraMasterAbilitys;

    /// <summary>The open doors, without the one that must be opened first.</summary>
    public int UnlockTobriaNum => mUnlockTobiraNum;

    public bool IsUnlockTobira => CheckTobiraIsUnlocked(TobiraParam.Category.Unlock);

    /// <summary>What keeps a door closed.</summary>
    public partial class TobiraConditioError(TobiraConditioError.ErrorType type)
    {
        public ErrorType Type = type;

        public enum ErrorType { None, Quest, UnitNone, UnitLevel, UnitAwakeLevel, UnitJobLevel, UnitTobiraLevel, UnitOpenAllJobs }
    }

    public void SetTobiraData(List<TobiraData> tobiraData) => mTobiraData = tobiraData;

    /// <summary>
    /// Null when no door fits. A door without Param is passed over, because null equals no
    /// category.
    /// </summary>
    public TobiraData? GetTobiraData(TobiraParam.Category category) => mTobiraData.Find(door => door.Param?.TobiraCategory == category);

    public bool CheckTobiraIsUnlocked(TobiraParam.Category category) => GetTobiraData(category) is { IsUnlocked: true };

    public bool IsExistsTobiraUnlockParamInMaster() =>
        mUnitParam != null && !mIsRental && Master.IsExistsTobiraUnlockParamInMaster(mUnitParam.iname);

    public bool CanUnlockTobira() => !IsUnlockTobira
        && mRarity >= mUnitParam.raremax
        && IsExistsTobiraUnlockParamInMaster()
        && MeetsTobiraConditions(TobiraParam.Category.Unlock)
        && TobiraUtility.IsClearAllToboraRecipe(this, TobiraParam.Category.Unlock, 0);

    public bool MeetsTobiraConditions(TobiraParam.Category category) => MeetsTobiraConditions(category, out _);

    public bool MeetsTobiraConditions(TobiraParam.Category category, out List<TobiraConditioError> errors)
    {
        errors = [];
        // Without conditions in the master data the answer is false while errors stays empty, so
        // an empty list alone does not mean that the conditions are met.
        if (Master.GetTobiraConditionsForUnit(mUnitParam.iname, category) is not { } conditions) return false;
        foreach (var condition in conditions)
        {
            // A unit condition can add several errors at once, a quest condition only one. For the
            // category Unlock, quests are not looked at.
            if (condition.CondType == TobiraConditionParam.ConditionType.Unit && condition.CondUnit != null)
                errors.AddRange(ErrorsOf(condition.CondUnit, category).Select(type => new TobiraConditioError(type)));
            else if (condition.CondType == TobiraConditionParam.ConditionType.Quest && category != TobiraParam.Category.Unlock
                && !GameManager.Instance.Player.IsQuestCleared(condition.CondIname))
                errors.Add(new TobiraConditioError(TobiraConditioError.ErrorType.Quest));
        }
        return errors.Count == 0;
    }

    /// <summary>
    /// Elements count from 1 and the table from 0, so element 2 reads entry 1. A missing or too
    /// short table gives an empty string.
    /// </summary>
    public string GetUnlockTobiraElementID() =>
        Element == EElement.None ? "" : Master.FixParam.TobiraUnlockElem?.ElementAtOrDefault((int)Element - 1) ?? "";

    public string GetUnlockTobiraBirthID()
    {
        const int OtherBirthplace = 100; // has the last entry, however long the table is
        var materials = Master.FixParam.TobiraUnlockBirth ?? [];
        var birth = mUnitParam.birthID;
        if (birth < 0) DebugUtility.LogError("インデックスが有効範囲内にありません");
        // Birthplace 3 reads entry 2, and 100 reads the last entry. Numbers outside the table, 0
        // among them, give an empty string instead of an exception.
        return (birth == OtherBirthplace ? materials.LastOrDefault() : materials.ElementAtOrDefault(birth - 1)) ?? "";
    }

    /// <summary>Gives a unit that another one turned into the doors of the other.</summary>
    public void DtuTobiraCopyTo(UnitData? unit)
    {
        // Both units then hold the same list objects, so a door added to the list of one appears
        // in the other. The number is copied and can drift apart.
        if (unit != null)
            (mTobiraData, mUnlockTobiraNum, mTobiraMasterAbilitys) = (unit.mTobiraData, unit.mUnlockTobiraNum, unit.mTobiraMasterAbilitys);
    }

    private IEnumerable<TobiraConditioError.ErrorType> ErrorsOf(TobiraCondsUnitParam condition, TobiraParam.Category category)
    {
        var unit = condition.IsSelfUnit ? this : GameManager.Instance.Player.FindUnitDataByUnitID(condition.UnitIname);
        if (unit == null)
        {
            // The remaining checks read the unit, so a missing one yields this single error and
            // ends here.
            yield return TobiraConditioError.ErrorType.UnitNone;
            yield break;
        }
        if (unit.Lv < condition.Level) yield return TobiraConditioError.ErrorType.UnitLevel;
        if (unit.AwakeLv < condition.AwakeLevel) yield return TobiraConditioError.ErrorType.UnitAwakeLevel;
        // The Unlock door asks only for level and awakening; jobs and other doors count from the
        // next category on.
        if (category == TobiraParam.Category.Unlock) yield break;
        if (condition.Jobs.Count > 0 && !condition.IsJobLvClear(unit)) yield return TobiraConditioError.ErrorType.UnitJobLevel;
        // The comparison is negated because a missing door makes it null >= TobiraLv, which is
        // false. A unit without the door thus gets the error even when level 0 is asked for.
        if (!(unit.GetTobiraData(condition.TobiraCategory)?.Lv >= condition.TobiraLv))
            yield return TobiraConditioError.ErrorType.UnitTobiraLevel;
    }
}
