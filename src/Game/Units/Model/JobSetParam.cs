namespace VIDA;

/// <summary>A job as it is offered to units: what unlocks it, and the job that it can turn into.</summary>
public partial class JobSetParam
{
    public string iname;
    public string job;
    public int lock_rarity;
    public int lock_awakelv;
    public JobLock[]? lock_jobs;
    public string jobchange;
    public string target_unit; // only for sets of a class change
    public int joblv_opened;

    public int JobLvOpened => joblv_opened;

    /// <summary>Another job and the rank it must have.</summary>
    public partial class JobLock
    {
        public string iname;
        public int lv;
    }

    public bool Deserialize(JSON_JobSetParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        job = json.job;
        lock_rarity = json.lrare;
        lock_awakelv = json.lplus;
        JobLock[] locks =
        [
            .. new[] { (json.ljob1, json.llv1), (json.ljob2, json.llv2), (json.ljob3, json.llv3) }
                .Where(l => !string.IsNullOrEmpty(l.Item1))
                .Select(l => new JobLock { iname = l.Item1, lv = l.Item2 }),
        ];
        lock_jobs = locks.Length > 0 ? locks : null;
        jobchange = json.cjob;
        target_unit = json.target_unit;
        joblv_opened = json.joblv_opened;
        return true;
    }

    /// <summary>Whether this set or one that it changes into holds the job.</summary>
    public bool ContainsJob(string? jobName)
    {
        if (string.IsNullOrEmpty(jobName)) return false;
        var seen = new HashSet<JobSetParam>(); // a ring of sets must not hang the game
        for (var set = this; set != null && seen.Add(set);)
        {
            if (set.job == jobName) return true;
            var next = MasterParam.Current?.GetJobSetParam(set.jobchange);
            if (next != null && set.jobchange == jobName) return true;
            set = next;
        }
        return false;
    }
}
