/*
 * Describes the unit level, awakening, job levels and door level that a condition asks of a unit.
 * Deserialize copies the row and ends with UpdateConditionsFlag, which notes in a bit mask which
 * demands there are. UnitResults in TobiraUtility then asks HasFlag and yields one result for each
 * demand.
 */
namespace VIDA;

/// <summary>What a unit must have reached to open a door. A level of 0 asks for nothing.</summary>
public partial class TobiraCondsUnitParam
{
    internal string mId;
    private string mUnitIname;
    private int mLevel;
    private int mAwakeLevel;
    private List<CondJob> mJobs = [];
    private TobiraParam.Category mCategory;
    private int mTobiraLv;
    private ConditionsDetail mConditionsDetail;

    [Flags]
    public enum ConditionsDetail : long
    {
        IsSelf = 1 << 0,
        IsUnitLv = 1 << 1,
        IsAwake = 1 << 2,
        IsJobLv = 1 << 3,
        IsTobiraLv = 1 << 4,
    }

    public string Id => mId;
    public string UnitIname => mUnitIname;
    public int Level => mLevel;
    public int AwakeLevel => mAwakeLevel;

    /// <summary>One of them is enough.</summary>
    public List<CondJob> Jobs => mJobs;

    public TobiraParam.Category TobiraCategory => mCategory;
    public int TobiraLv => mTobiraLv;

    /// <summary>Whether the unit of the door itself must meet it.</summary>
    public bool IsSelfUnit => string.IsNullOrEmpty(mUnitIname);

    public partial class CondJob(string jobIname, int jobLevel)
    {
        public string JobIname { get; } = jobIname;
        public int JobLevel { get; } = jobLevel;
    }

    public void Deserialize(JSON_TobiraCondsUnitParam? json)
    {
        if (json == null) return;
        mId = json.id;
        mUnitIname = json.unit_iname;
        mLevel = json.lv;
        mAwakeLevel = json.awake_lv;
        // Jobs without an id or a level above 0 are dropped here, so the list stays empty, and
        // IsJobLv unset, when no job asks for anything.
        mJobs =
        [
            .. (json.jobs ?? []).Where(job => job != null && !string.IsNullOrEmpty(job.job_iname) && job.job_lv > 0)
                .Select(job => new CondJob(job.job_iname, job.job_lv)),
        ];
        mCategory = (TobiraParam.Category)json.category;
        mTobiraLv = json.tobira_lv;
        UpdateConditionsFlag();
    }

    /// <summary>
    /// Reads the finished fields, so it must run after they are filled. A row without a unit id,
    /// with level 60 and nothing else, gives IsSelf and IsUnitLv: 1 + 2 = 3.
    /// </summary>
    public void UpdateConditionsFlag()
    {
        if (IsSelfUnit) mConditionsDetail |= ConditionsDetail.IsSelf;
        if (mLevel > 0) mConditionsDetail |= ConditionsDetail.IsUnitLv;
        if (mJobs.Count > 0) mConditionsDetail |= ConditionsDetail.IsJobLv;
        if (mAwakeLevel > 0) mConditionsDetail |= ConditionsDetail.IsAwake;
        if (mTobiraLv > 0) mConditionsDetail |= ConditionsDetail.IsTobiraLv;
    }

    public bool HasFlag(ConditionsDetail flag) => (mConditionsDetail & flag) != 0;

    /// <summary>
    /// A null unit or an empty list gives false, so ask this only where IsJobLv is set.
    /// </summary>
    public bool IsJobLvClear(UnitData? unit) =>
        unit != null && mJobs.Exists(job => unit.GetJobLevelByJobID(job.JobIname) >= job.JobLevel);
}
