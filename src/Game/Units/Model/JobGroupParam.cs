namespace VIDA;

/// <summary>A named set of jobs, used by conditions.</summary>
public partial class JobGroupParam
{
    public string iname;
    public string name;
    public string[]? jobs;

    public bool Deserialize(JSON_JobGroupParam json)
    {
        iname = json.iname;
        name = json.name;
        jobs = json.jobs;
        return true;
    }

    public bool IsInGroup(string job_iname) => jobs?.Contains(job_iname) == true;

    /// <summary>Whether the unit can take up a job of one of the groups.</summary>
    public static bool IsInGroup(JobGroupParam[] job_groups, UnitParam unit_param) =>
        job_groups.Any(group => group.jobs?.Any(unit_param.HasJobParam) == true);
}
