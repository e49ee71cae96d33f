/*
 * Manages which jobs a unit has, which one is current and whether a job can be unlocked or raised.
 * The array mJobs holds them, mJobIndex points at the current one, and mNumJobsAvailable marks
 * where the waiting jobs begin. Checks run through CheckJobRankUpInternal, which treats active and
 * inactive jobs differently. Changes to a job go through JobRankUp and end in AfterJobChange,
 * which brings the array, the count and the unit's values back into line.
 */
namespace VIDA;

// The jobs of the unit. Those that it can use come first; behind them wait the ones that a class change will bring.
public partial class UnitData
{
    internal JobData[]? mJobs;
    private int mJobIndex;
    /// <summary>
    /// Unique IDs of jobs, indexed by party type; null until the first choice is made, and 0 for a
    /// type without one.
    /// </summary>
    private long[]? mPartyJobs;
    /// <summary>
    /// Valid only for the array it was counted from, so code that replaces mJobs has to run
    /// UpdateAvailableJobs afterwards.
    /// </summary>
    private int mNumJobsAvailable;
    private Dictionary<string, UnitJobOverwriteParam>? mUnitJobOverwriteParams;

    public JobData[]? Jobs => mJobs;
    public int JobCount => mJobs?.Length ?? 0;
    public int JobIndex => mJobIndex;
    public int NumJobsAvailable => mNumJobsAvailable;
    public JobData? CurrentJob => GetJobData(mJobIndex);
    public string CurrentJobId => CurrentJob?.JobID ?? "";
    public EquipData[]? CurrentEquips => CurrentJob?.Equips;
    public JobTypes JobType => CurrentJob?.JobType ?? mUnitParam.no_job_status?.jobtype ?? JobTypes.None;

    private IEnumerable<JobData> PresentJobs => (mJobs ?? []).Where(job => job != null);

    public bool IsJobAvailable(int jobNo) => jobNo >= 0 && jobNo < mNumJobsAvailable;

    /// <summary>
    /// The cast turns a negative number into a huge one, -1 into 4294967295, so a single comparison
    /// rejects both ends. Many methods here rely on getting null instead of an exception.
    /// </summary>
    public JobData? GetJobData(int jobNo) => mJobs != null && (uint)jobNo < (uint)mJobs.Length ? mJobs[jobNo] : null;

    public JobParam? GetJobParam(int jobNo) => GetJobData(jobNo)?.Param;

    public EquipData[]? GetRankupEquips(int jobNo) => GetJobData(jobNo)?.Equips;

    public EquipData? GetRankupEquipData(int jobNo, int slot) => GetRankupEquips(jobNo)?.ElementAtOrDefault(slot);

    public bool CheckEnableEquipSlot(int jobNo, int slot) => GetJobData(jobNo)?.CheckEnableEquipSlot(slot) == true;

    public UnitJobOverwriteParam? GetUnitJobOverwriteParam(string? jobIname) =>
        jobIname == null ? null : mUnitJobOverwriteParams?.GetValueOrDefault(jobIname);

    public void SetJobIndex(int jobNo)
    {
        // The number is stored unchecked; one outside the array leaves CurrentJob null. Refresh
        // follows so that it works with the new job.
        mJobIndex = jobNo;
        Refresh();
    }

    public void SetJob(JobData job)
    {
        var index = Array.IndexOf(mJobs ?? [], job);
        // A job that is not in this unit's array is ignored, and the current one stays.
        if (index >= 0) SetJobIndex(index);
    }

    // Every kind of party uses the current job. What is chosen for a kind is kept for the server.

    public void SetJob(PlayerPartyTypes type)
    {
        if (GetJobFor(type) is { } job && job != CurrentJob) SetJob(job);
    }

    public JobData? GetJobFor(PlayerPartyTypes type) => CurrentJob;

    public void SetJobFor(PlayerPartyTypes type, JobData job)
    {
        // Creates the array on first use; once it has this length the call keeps the choices
        // already made.
        Array.Resize(ref mPartyJobs, (int)PlayerPartyTypes.Max);
        mPartyJobs[(int)type] = job.UniqueID;
    }

    /// <summary>
    /// Puts higher ranks first: ranks 5 and 8 give 3, which places the second unit ahead. Both
    /// units need a current job.
    /// </summary>
    public static int CompareTo_JobRank(UnitData unit1, UnitData unit2) => unit2.CurrentJob!.Rank - unit1.CurrentJob!.Rank;

    public int GetJobRankCap() => JobParam.GetJobRankCap(mRarity);

    public int GetJobLevelByJobID(string iname) => PresentJobs.FirstOrDefault(job => job.JobID == iname)?.Rank ?? 0;

    public bool CheckJobUnlockable(int jobNo)
    {
        if (GetJobData(jobNo) is not { } job) return false;
        // An active job has passed its locks before and is not tested again. An inactive one
        // without a job set cannot be unlocked.
        return job.IsActivated || (GetJobSetParam(jobNo) is { } set && MeetsLocksOf(set));
    }

    public bool CheckJobUnlock(int jobNo, bool canCreate) =>
        CheckJobUnlockable(jobNo) && GetJobData(jobNo)!.CheckJobRankUp(this, canCreate, true);

    public bool CheckJobRankUp() => CheckJobRankUp(mJobIndex);

    public bool CheckJobRankUp(int jobNo) => CheckJobRankUpInternal(jobNo, false, true);

    public bool CheckJobRankUpAllEquip() => CheckJobRankUpAllEquip(mJobIndex);

    public bool CheckJobRankUpAllEquip(int jobNo, bool useCommon = true) => CheckJobRankUpInternal(jobNo, true, useCommon);

    /// <summary>
    /// An active job needs only its own test, an inactive one must meet the locks of its set as
    /// well. With canCreate the test is the one behind CheckJobRankUpAllEquip.
    /// </summary>
    public bool CheckJobRankUpInternal(int jobNo, bool canCreate, bool useCommon) => GetJobData(jobNo) is { IsActivated: true } job
        ? job.CheckJobRankUp(this, canCreate, useCommon)
        : CheckJobUnlock(jobNo, canCreate);

    public void JobUnlock(int jobNo) => JobRankUp(jobNo);

    public void JobRankUp(int jobNo)
    {
        // Neither locks nor equipment are tested here, so ask CheckJobRankUp or CheckJobUnlock
        // first.
        if (GetJobData(jobNo) is not { } job) return;
        job.JobRankUp();
        AfterJobChange();
    }

    /// <summary>The items that come back when a job leaves its rank: what strengthened them, and at the last rank they themselves.</summary>
    public List<ItemData>? GetJobRankUpReturnItemData(int jobNo, bool ignoreEquiped = false)
    {
        // Null means that there is no such job; a job with nothing equipped gives an empty list.
        if (GetJobData(jobNo) is not { } job) return null;
        var items = new List<ItemData>();
        foreach (var equip in job.Equips.Where(equip => equip.IsValid() && equip.IsEquiped()))
        {
            if (job.Rank >= JobParam.MAX_JOB_RANK) items.Add(CreateItemData(equip.ItemID!, 1));
            items.AddRange(equip.GetReturnItemList() ?? []);
        }
        return items;
    }

    public ItemData CreateItemData(string iname, int num)
    {
        var item = new ItemData();
        item.Deserialize(new Json_Item { iname = iname, num = num });
        return item;
    }

    /// <summary>
    /// A lock on a job that the unit does not have is no obstacle. With a lock of level 5 on a job,
    /// rank 4 fails, rank 5 passes, and so does a unit without that job.
    /// </summary>
    private bool MeetsLocksOf(JobSetParam set) => mRarity >= set.lock_rarity
        && mAwakeLv >= set.lock_awakelv
        && (set.lock_jobs ?? []).All(l => !PresentJobs.Any(job => job.JobID == l.iname) || GetJobLevelByJobID(l.iname) >= l.lv);

    private void AfterJobChange()
    {
        // Waiting jobs are appended first, then the count is taken over the complete array, and
        // Refresh comes last so that it finds both settled.
        ReserveTemporaryJobs();
        UpdateAvailableJobs();
        Refresh();
    }
}
