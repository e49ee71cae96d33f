namespace VIDA;

// How the jobs of the unit follow from the job sets of the master data.
public partial class UnitData
{
    private JobSetParam[] ClassChangeSets => Master.GetClassChangeJobSetParam(mUnitParam.iname) ?? [];

    /// <summary>The sets that a class change to the job leaves behind.</summary>
    public List<JobSetParam> FindBaseJobs(string? jobIname)
    {
        var set = Array.Find(ClassChangeSets, s => s.job == jobIname);
        return set == null ? [] : [.. ChainFrom(set.jobchange)];
    }

    public JobData? GetBaseJob(string? jobIname)
    {
        var bases = FindBaseJobs(jobIname);
        return PresentJobs.Take(mNumJobsAvailable).FirstOrDefault(job => bases.Exists(set => set.job == job.JobID));
    }

    /// <summary>The jobs that do not stand in the place of another one.</summary>
    public JobData[] GetBaseJobs(bool includeLocked = false) => [.. PresentJobs.Where(job => GetBaseJob(job.JobID) == null)];

    /// <summary>The place of each job among <see cref="Jobs"/>, with those of the jobs that can follow it.</summary>
    public List<int[]> GetJobSetDatas() => [.. Enumerable.Range(0, NumJobsAvailable).Select(first => (int[])[first, .. Enumerable.Range(0, JobCount)
        .Where(job => GetBaseJob(Jobs![job].JobID) == Jobs[first]).OrderBy(job => FindBaseJobs(Jobs![job].JobID).Count)])];

    public JobSetParam? FindClassChangeBase2(string jobIname)
    {
        var origin = Master.GetJobSetParam(Array.Find(ClassChangeSets, set => set.job == jobIname)?.jobchange);
        return origin == null ? null : (mUnitParam.jobsets ?? []).Select(Master.GetJobSetParam).FirstOrDefault(set => set?.job == origin.job);
    }

    public JobSetParam? GetJobSetParam(string? jobIname) => FindSet(mUnitParam.jobsets ?? [], jobIname);

    /// <summary>Also looks among the sets of class changes.</summary>
    public JobSetParam? GetJobSetParam2(string? jobIname) =>
        mUnitParam.jobsets == null ? null : FindSet(mUnitParam.jobsets.Concat(ClassChangeSets.Select(set => set.iname)), jobIname);

    public JobSetParam? GetJobSetParam(int jobNo) => GetJobData(jobNo) is { } job ? GetJobSetParam2(job.JobID) : null;

    /// <summary>The set that the job at a place can change into.</summary>
    public JobSetParam? GetClassChangeJobSet(int jobNo)
    {
        if (mUnitParam.jobsets is not { } sets || GetJobData(jobNo) is not { } job || jobNo >= sets.Length) return null;
        return Master.GetJobSetParam(ChainFrom(sets[jobNo]).FirstOrDefault(set => set.job == job.JobID)?.jobchange);
    }

    public JobParam? GetClassChangeJobParam() => GetClassChangeJobParam(mJobIndex);

    public JobParam? GetClassChangeJobParam(int jobNo) => GetClassChangeJobSet(jobNo) is { } set ? Master.FindJobParam(set.job) : null;

    public JobData? GetClassChangeJobData(int jobNo)
    {
        if (mJobs == null || !IsJobAvailable(jobNo) || GetClassChangeJobParam(jobNo) is not { } param) return null;
        return mJobs.Skip(mNumJobsAvailable).FirstOrDefault(job => job?.Param == param);
    }

    public bool CheckClassChangeJobExist() => CheckClassChangeJobExist(mJobIndex);

    public bool CheckClassChangeJobExist(int jobNo) => GetClassChangeJobSet(jobNo) is { } set && MeetsLocksOf(set);

    public bool CheckJobClassChange(int jobNo) => GetJobData(jobNo) != null && CheckJobRankUpInternal(jobNo, true, true);

    /// <summary>Puts a waiting job in the place of the one it replaces.</summary>
    public void JobClassChange(int jobNo)
    {
        if (GetJobData(jobNo) is not { } job || GetBaseJob(job.JobID) is not { } origin) return;
        job.JobRankUp();
        var current = CurrentJob == origin ? job : CurrentJob;
        var jobs = mJobs!.ToList();
        jobs.Remove(job);
        jobs[jobs.IndexOf(origin)] = job;
        mJobs = [.. jobs];
        mJobIndex = Array.IndexOf(mJobs, current);
        AfterJobChange();
    }

    /// <summary>Makes the jobs that the present ones can change into, so that screens can show them.</summary>
    public void ReserveTemporaryJobs()
    {
        for (var i = 0; i < JobCount; i++)
        {
            if (GetClassChangeJobSet(i) is not { } set || PresentJobs.Any(job => job.JobID == set.job)) continue;
            var reserved = new JobData();
            reserved.Deserialize(this, new Json_Job { iname = set.job });
            mJobs = [.. mJobs!, reserved];
        }
    }

    public void UpdateAvailableJobs()
    {
        var present = PresentJobs.Select(job => job.JobID).ToHashSet();
        mNumJobsAvailable = PresentJobs.Count(job => !FindBaseJobs(job.JobID).Exists(set => present.Contains(set.job)));
    }

    /// <summary>Adds records of jobs that the server has no record of yet, and drops those that a class change replaced.</summary>
    private Json_Job[] AppendUnlockedJobs(Json_Job[] jobs)
    {
        if (mUnitParam.jobsets == null) return jobs;
        var sets = mUnitParam.jobsets.Select(Master.GetJobSetParam).OfType<JobSetParam>().Concat(BasesFirst(ClassChangeSets)).ToList();
        var result = jobs.ToList();
        var highest = jobs.Length > 0 ? jobs.Max(job => job.iid) : 0;
        foreach (var set in sets)
        {
            var record = Array.Find(jobs, job => job.iname == set.job);
            if (record == null) result.Add(new Json_Job { iid = ++highest, iname = set.job });
            else if (record.rank != 0) RemoveReplaced(set.jobchange);
        }
        return [.. result];

        void RemoveReplaced(string? setIname)
        {
            while (Master.GetJobSetParam(setIname) is { } replaced && result.Find(job => job.iname == replaced.job) is { } record)
            {
                result.Remove(record);
                setIname = sets.Find(set => set.job == record.iname)?.jobchange;
            }
        }
    }

    /// <summary>Each set behind the one that it replaces.</summary>
    private static List<JobSetParam> BasesFirst(JobSetParam[] sets)
    {
        var placed = sets.Where(set => !Array.Exists(sets, other => other.iname == set.jobchange)).ToList();
        var left = sets.Except(placed).ToList();
        for (var i = 0; i < placed.Count; i++)
        {
            if (left.Find(set => set.jobchange == placed[i].iname) is not { } next) continue;
            left.Remove(next);
            placed.Add(next);
        }
        return placed;
    }

    private JobSetParam? FindSet(IEnumerable<string> starts, string? jobIname) =>
        starts.SelectMany(ChainFrom).FirstOrDefault(set => set.job == jobIname);

    /// <summary>A set, the one that it names, and so on.</summary>
    private static IEnumerable<JobSetParam> ChainFrom(string? setIname)
    {
        var seen = new HashSet<JobSetParam>(); // a ring of sets must not hang the game
        for (var set = Master.GetJobSetParam(setIname); set != null && seen.Add(set); set = Master.GetJobSetParam(set.jobchange))
            yield return set;
    }
}
