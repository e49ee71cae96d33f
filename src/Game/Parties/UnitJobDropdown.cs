namespace VIDA;

/// <summary>The jobs that a unit has learnt. A tap has it take up another, in the party that is edited or for good.</summary>
public partial class UnitJobDropdown : Component
{
    /// <summary>Open party screens show the unit anew.</summary>
    public static JobChangeEvent? OnJobChange;

    public GrowthRow JobTemplate;
    private bool mRequestSent;

    public delegate void JobChangeEvent(long unitUniqueID);

    /// <param name="unit">As it stands in the party.</param>
    /// <param name="changed">Is called when it has taken up another job.</param>
    public void Refresh(UnitData unit, Action changed) => JobTemplate.Repeat((unit.Jobs ?? []).Where(static job => job.IsActivated), (row, job) =>
    {
        row.GameObject.Name = job.Name!;
        row.Show(job.Param, LocalizedText.Get("sys.UE_RANK", job.Rank));
        row.Mark.OrNull()?.SetActive(job == unit.CurrentJob);
        row.OnClick(() =>
        {
            if (!mRequestSent && job != unit.CurrentJob) RequestJobChange(unit, job, changed);
        });
    });

    private void RequestJobChange(UnitData unit, JobData job, Action changed)
    {
        mRequestSent = true;
        OutfitRequest.SetJob(unit, job, () =>
        {
            mRequestSent = false;
            GameManager.Instance.Player.OnJobChange(unit.UnitID!);
            OnJobChange?.Invoke(unit.UniqueID);
            if (this) changed();
        });
    }
}
