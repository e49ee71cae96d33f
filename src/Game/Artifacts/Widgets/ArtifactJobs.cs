namespace VIDA;

/// <summary>Lists the jobs that an artifact is for.</summary>
public abstract class JobRestrictionList : Component, IGameParameter
{
    public GrowthRow ListItem;
    public GameObject? AnyJob;

    protected abstract IEnumerable<JobParam> Jobs { get; }

    public void UpdateValue() => GameUtility.SetGameObjectActive(AnyJob, ListItem.Repeat(Jobs, static (row, job) => row.Show(job)).Count == 0);

    protected static IEnumerable<JobParam> Named(string[]? inames) =>
        (inames ?? []).Where(static iname => !string.IsNullOrEmpty(iname)).Select(GameManager.Instance.MasterParam.FindJobParam).OfType<JobParam>();
}

/// <summary>The jobs of the bound artifact.</summary>
public class ArtifactJobs : JobRestrictionList
{
    protected override IEnumerable<JobParam> Jobs => Named((DataSource.FindDataOfClass<ArtifactData>(GameObject, null)?.ArtifactParam
        ?? DataSource.FindDataOfClass<ArtifactParam>(GameObject, null))?.condition_jobs);
}

/// <summary>The jobs that somebody left in <see cref="GlobalVars.ConditionJobs"/>. Those that look alike show once.</summary>
public class ArtifactJobList : JobRestrictionList
{
    protected override IEnumerable<JobParam> Jobs => Named(GlobalVars.ConditionJobs).DistinctBy(static job => (job.name, AssetPath.JobIconSmall(job)));

    protected override void OnDestroy() => GlobalVars.ConditionJobs = null;
}
