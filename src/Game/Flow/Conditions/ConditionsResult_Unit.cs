/*
 * Checks a unit's level, awakening, jobs or doors against a requirement. The constructors set the
 * target first and compare only if the unit, job or door is there; otherwise the requirement stays
 * unmet with a current value of 0, and screens can still show the target. The base class supplies
 * the unit's name and picks the error text, while the subclasses supply the text of the
 * requirement itself.
 */
namespace VIDA;

/// <summary>A requirement on a unit, which the player may not have.</summary>
public abstract class ConditionsResult_Unit(UnitData? unitData, UnitParam? unitParam) : ConditionsResult
{
    protected readonly UnitData? mUnitData = unitData;
    protected readonly UnitParam? mUnitParam = unitParam;

    public UnitData? unitData => mUnitData;
    public UnitParam? unitParam => mUnitParam;
    public bool hasUnitData => mUnitData != null;
    /// <summary>
    /// The player's own unit comes first, then the general data; with neither, the name is empty.
    /// </summary>
    public string unitName => (mUnitData?.UnitParam ?? mUnitParam)?.name ?? "";

    /// <summary>
    /// With a unit, the error is the requirement itself; without one, it says that the unit is
    /// missing.
    /// </summary>
    public override string errorText => hasUnitData ? text : LocalizedText.Get("sys.CONDITIONS_UNIT_MISSING", unitName);
}

public class ConditionsResult_UnitLv : ConditionsResult_Unit
{
    private readonly int mCondsLv;

    public ConditionsResult_UnitLv(UnitData? unitData, UnitParam? unitParam, int condsLv) : base(unitData, unitParam)
    {
        // Set apart from Compare, which is skipped without a unit: a target of 50 then shows as 0
        // of 50.
        mCondsLv = mTargetValue = condsLv;
        if (unitData != null) Compare(unitData.Lv, condsLv);
    }

    public override string text => LocalizedText.Get("sys.TOBIRA_CONDITIONS_UNIT_LEVEL", unitName, mCondsLv);
}

public class ConditionsResult_AwakeLv : ConditionsResult_Unit
{
    private readonly int mCondsAwakeLv;

    public ConditionsResult_AwakeLv(UnitData? unitData, UnitParam? unitParam, int condsAwakeLv) : base(unitData, unitParam)
    {
        mCondsAwakeLv = mTargetValue = condsAwakeLv;
        if (unitData != null) Compare(unitData.AwakeLv, condsAwakeLv);
    }

    public override string text => LocalizedText.Get("sys.TOBIRA_CONDITIONS_UNIT_AWAKE", unitName, mCondsAwakeLv);
}

/// <summary>One of several jobs must have reached its level.</summary>
public class ConditionsResult_JobLv : ConditionsResult_Unit
{
    /// <summary>
    /// In the order given, which text keeps and which decides the job shown by default.
    /// </summary>
    private readonly List<CondsJob> mCondJobs = [];
    private readonly JobParam? mCurrentJobParam;

    public ConditionsResult_JobLv(UnitData? unitData, UnitParam? unitParam, List<TobiraCondsUnitParam.CondJob> condJobs) : base(unitData, unitParam)
    {
        var master = GameManager.Instance.MasterParam;
        // Pairs each condition with the unit's job of the same name. The job data is null if there
        // is no unit or it lacks that job.
        mCondJobs.AddRange(condJobs.Select(cond => new CondsJob(
            cond.JobIname, cond.JobLevel, master.GetJobParam(cond.JobIname),
            unitData?.Jobs?.FirstOrDefault(job => job?.Param?.iname == cond.JobIname))));
        // An empty list leaves the requirement unmet, with an empty text.
        if (mCondJobs.Count == 0) return;
        // The first job stands in the values until an activated one replaces it below.
        mTargetValue = mCondJobs[0].mCondsJobLv;
        mCurrentJobParam = mCondJobs[0].mJobParam;
        foreach (var cond in mCondJobs)
        {
            // After the first job that meets its level the rest are passed over, so its result
            // can't be undone.
            if (mIsClear || cond.mJobData is not { } job) continue;
            mIsClear = job.Rank >= cond.mCondsJobLv;
            // If job A needs 5 and has 3, the values become 3 of 5. If B then needs 4 and has 6,
            // they become 6 of 4 and the requirement is met. Both must be activated to show in the
            // values.
            if (job.IsActivated) (mTargetValue, mCurrentValue, mCurrentJobParam) = (cond.mCondsJobLv, job.Rank, cond.mJobParam);
        }
    }

    /// <summary>The job that the values speak of.</summary>
    public JobParam? CurrentJobParam => mCurrentJobParam;

    public override string text
    {
        get
        {
            if (mCondJobs.Count == 0) return "";
            var (first, last) = (mCondJobs[0], mCondJobs.Count - 1);
            var key = last == 0 ? "sys.TOBIRA_CONDITIONS_JOB_LEVEL" : "sys.TOBIRA_CONDITIONS_JOB_LEVEL_OR_START";
            // Index comes before Skip, so the numbers still fit the full list and the last job is
            // recognised. Three jobs use the START, OR and OR_END texts in turn; a single job uses
            // the plain one.
            return LocalizedText.Get(key, unitName, first.mJobParam.name, first.mCondsJobLv) + string.Concat(mCondJobs.Index().Skip(1).Select(
                next => LocalizedText.Get(
                    next.Index == last ? "sys.TOBIRA_CONDITIONS_JOB_LEVEL_OR_END" : "sys.TOBIRA_CONDITIONS_JOB_LEVEL_OR",
                    next.Item.mJobParam.name, next.Item.mCondsJobLv)));
        }
    }

    public sealed record CondsJob(string mCondsJobIname, int mCondsJobLv, JobParam mJobParam, JobData? mJobData);
}

public class ConditionsResult_TobiraLv : ConditionsResult_Unit
{
    /// <summary>
    /// Counted as in the data, so a 5 here appears as 4 in the text.
    /// </summary>
    private readonly int mCondsTobiraLv;
    private readonly TobiraParam.Category mCondsTobiraCategory;
    private readonly TobiraData? mTobiraData;
    private readonly bool mTargetIsMaxLevel;

    public ConditionsResult_TobiraLv(UnitData? unitData, UnitParam? unitParam, int condsTobiraCategory, int condsTobiraLv) : base(unitData, unitParam)
    {
        mCondsTobiraLv = mTargetValue = condsTobiraLv;
        mCondsTobiraCategory = (TobiraParam.Category)condsTobiraCategory;
        // A target equal to the level cap gets its own wording.
        mTargetIsMaxLevel = condsTobiraLv == GameManager.Instance.MasterParam.FixParam.TobiraLvCap;
        // Null without a unit, or if the unit has no data for this door; the comparison is then
        // left out.
        mTobiraData = unitData?.GetTobiraData(mCondsTobiraCategory);
        if (mTobiraData != null) Compare(mTobiraData.Lv, condsTobiraLv);
    }

    /// <summary>Doors start at level 1, which players see as 0.</summary>
    public override string text => LocalizedText.Get(
        mTargetIsMaxLevel ? "sys.TOBIRA_CONDITIONS_TOBIRA_LEVEL_MAX" : "sys.TOBIRA_CONDITIONS_TOBIRA_LEVEL", unitName, CategoryName,
        mCondsTobiraLv - 1);

    /// <summary>
    /// Separates a unit whose door has no data from a missing unit, which the base class reports.
    /// </summary>
    public override string errorText => hasUnitData && mTobiraData == null ? LocalizedText.Get("sys.TOBIRA_STILL_SHUT") : base.errorText;

    private string CategoryName => TobiraParam.GetCategoryName(mCondsTobiraCategory);
}

/// <summary>A door that asks for nothing.</summary>
public class ConditionsResult_TobiraNoConditions : ConditionsResult
{
    /// <summary>
    /// Nothing is compared, so both numbers stay 0 although the requirement is met.
    /// </summary>
    public ConditionsResult_TobiraNoConditions() => mIsClear = true;

    public override string text => LocalizedText.Get("sys.TOBIRA_CONDITIONS_NOTHING");
    public override string errorText => LocalizedText.Get("sys.ITEM_NOT_ENOUGH");
}
