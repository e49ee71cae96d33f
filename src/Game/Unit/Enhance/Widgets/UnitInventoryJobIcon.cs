namespace VIDA;

/// <summary>One of a unit's jobs in the strip of the enhancement screen.</summary>
public class UnitInventoryJobIcon : Component
{
    public GrowthRow Row;
    public GameObject Selected, Locked;
    public VIDA_Button ClassChangeButton;

    /// <summary>On the job that the unit fights with.</summary>
    public GameObject Active;

    /// <summary>On a job that could go up now.</summary>
    public GameObject Badge;

    /// <summary>What a unit still lacks for a job, the nearest goal first.</summary>
    public static IEnumerable<string> Locks(UnitData unit, int jobIndex)
    {
        if (unit.GetJobSetParam(jobIndex) is not { } set) yield break;
        foreach (var needed in set.lock_jobs ?? [])
        {
            if (unit.Jobs!.FirstOrDefault(job => job.JobID == needed.iname) is { } other && other.Rank < needed.lv)
                yield return LocalizedText.Get("sys.ABILITY_UNLOCK_RANK", other.Name, needed.lv);
        }
        if (unit.AwakeLv < set.lock_awakelv) yield return LocalizedText.Get("sys.UE_AWAKE_LEVEL", set.lock_awakelv);
        if (unit.Rarity < set.lock_rarity) yield return LocalizedText.Get("sys.UE_RARITY", set.lock_rarity + 1);
    }

    public void Show(UnitData unit, int jobIndex, bool isActive)
    {
        var job = unit.Jobs![jobIndex];
        bool isOpen = unit.CheckJobUnlockable(jobIndex);
        GameObject.Name = job.Name!;
        Row.Show(job.Param, !isOpen ? Locks(unit, jobIndex).FirstOrDefault() ?? ""
            : LocalizedText.Get(job.CheckJobMaster() ? "sys.UE_JOB_MASTERED" : job.IsActivated ? "sys.UE_RANK" : "sys.UE_JOB_OPEN", job.Rank));
        Row.Icon!.Enabled = isOpen;
        Locked.SetActive(!isOpen);
        Selected.SetActive(jobIndex == unit.JobIndex);
        Active.SetActive(isActive);
        Badge.SetActive(isOpen && unit.CheckJobRankUpAllEquip(jobIndex));
    }
}
