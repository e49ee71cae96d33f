namespace VIDA;

/// <summary>Lists the jobs that an artifact is for.</summary>
public abstract class JobRestrictionList : Component, IGameParameter
{
    public GrowthRow ListItem;
    public GameObject? AnyJob;

    /// <summary>Null while it isn't known what they are for.</summary>
    protected abstract IEnumerable<JobParam>? Jobs { get; }

    public void UpdateValue()
    {
        var jobs = Jobs;
        int shown = ListItem.Repeat(jobs, static (row, job) => row.Show(job)).Count;
        if (jobs is not null) GameUtility.SetGameObjectActive(AnyJob, shown == 0);
    }

    protected static IEnumerable<JobParam> Named(string[]? inames) =>
        (inames ?? []).Where(static iname => !string.IsNullOrEmpty(iname)).Select(GameManager.Instance.MasterParam.FindJobParam).OfType<JobParam>();
}

/// <summary>The jobs of the bound artifact.</summary>
public class ArtifactJobs : JobRestrictionList
{
    protected override IEnumerable<JobParam>? Jobs => (DataSource.FindDataOfClass<ArtifactData>(GameObject, null)?.ArtifactParam
        ?? DataSource.FindDataOfClass<ArtifactParam>(GameObject, null)) is { } artifact ? Named(artifact.condition_jobs) : null;
}

/// <summary>The jobs that somebody left in <see cref="GlobalVars.ConditionJobs"/>. Those that look alike show once.</summary>
public class ArtifactJobList : JobRestrictionList
{
    protected override IEnumerable<JobParam> Jobs => Named(GlobalVars.ConditionJobs).DistinctBy(static job => (job.name, AssetPath.JobIconSmall(job)));

    protected override void OnDestroy() => GlobalVars.ConditionJobs = null;
}
