namespace VIDA;

/// <summary>One of a unit's jobs in the strip, with the higher job that can take its place beside it. A button bears the number of its job as its name.</summary>
public class UnitInventoryJobIcon : Component
{
    private const float SINGLE_ICON_HALF_SIZE_COEF = 0.67f;
    private const string ANIM_PARAM_JOB_ICON_UNLOCK_BOOL = "unlocked", ANIM_PARAM_JOB_ICON_HILIT_BOOL = "hilit";
    private const string ANIM_PARAM_JOB_ICON_DISABLED_BOOL = "disabled", ANIM_PARAM_JOB_ICON_ON_BOOL = "on";

    public VIDA_Button base_job_icon_button, cc_job_icon_button;

    /// <summary>On the job that the unit fights with.</summary>
    public GameObject active_job_indicator;

    public VIDA_Button BaseJobIconButton => base_job_icon_button;
    public VIDA_Button CcJobIconButton => cc_job_icon_button;
    public bool IsSingleIcon => !cc_job_icon_button.GameObject.Active;
    public bool IsDisabledBaseJobIcon => AnimatorOf(base_job_icon_button).GetBool(ANIM_PARAM_JOB_ICON_DISABLED_BOOL);

    public float Width => WidthOf(base_job_icon_button) + (IsSingleIcon ? 0 : WidthOf(cc_job_icon_button));

    /// <summary>From the middle to where a neighbour may begin: one that stands alone keeps more room around it.</summary>
    public float HalfWidth => Width * (IsSingleIcon ? SINGLE_ICON_HALF_SIZE_COEF : 0.5f);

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

    /// <param name="jobs">The job and, if there is one, the next that can take its place.</param>
    /// <param name="is_active_job">The unit fights with one of them.</param>
    public void SetParam(UnitData unit, int[] jobs, bool is_active_job)
    {
        active_job_indicator.SetActive(is_active_job);
        SetIcon(base_job_icon_button, unit, jobs[0]);
        cc_job_icon_button.GameObject.SetActive(jobs.Length > 1);
        if (jobs.Length > 1) SetIcon(cc_job_icon_button, unit, jobs[1]);
    }

    /// <summary>Small jobs at the sides show no second line, which nobody could read.</summary>
    public void ShowDetails(bool show)
    {
        foreach (var button in new[] { base_job_icon_button, cc_job_icon_button })
            if (button.Get<GrowthRow>()?.Detail.OrNull() is { } line) line.Enabled = show;
    }

    public bool Holds(int jobIndex) => IsFor(base_job_icon_button, jobIndex) || !IsSingleIcon && IsFor(cc_job_icon_button, jobIndex);

    /// <summary>Marks the button of the job on show.</summary>
    public void SetSelectIconAnim(int jobIndex)
    {
        foreach (var button in new[] { base_job_icon_button, cc_job_icon_button }) AnimatorOf(button).SetBool(ANIM_PARAM_JOB_ICON_ON_BOOL, IsFor(button, jobIndex));
    }

    private static void SetIcon(VIDA_Button button, UnitData unit, int jobIndex)
    {
        var job = unit.Jobs![jobIndex];
        bool isOpen = unit.CheckJobUnlockable(jobIndex);
        button.GameObject.Name = $"{jobIndex}";
        button.Get<GrowthRow>()!.Show(job.Param, !isOpen ? Locks(unit, jobIndex).FirstOrDefault() ?? "" : LocalizedText.Get(job.CheckJobMaster() ? "sys.UE_JOB_MASTERED" : job.IsActivated ? "sys.UE_RANK" : "sys.UE_JOB_OPEN", job.Rank));
        SetAnimationParam(AnimatorOf(button), job.IsActivated, !isOpen, isOpen && !job.IsActivated && unit.CheckJobRankUpAllEquip(jobIndex));
    }

    /// <param name="is_hilit">The job could be learnt now.</param>
    private static void SetAnimationParam(Animator animator, bool is_activated, bool is_disabled, bool is_hilit)
    {
        animator.SetBool(ANIM_PARAM_JOB_ICON_UNLOCK_BOOL, is_activated);
        animator.SetBool(ANIM_PARAM_JOB_ICON_DISABLED_BOOL, is_disabled);
        animator.SetBool(ANIM_PARAM_JOB_ICON_HILIT_BOOL, is_hilit);
    }

    private static bool IsFor(VIDA_Button button, int jobIndex) => button.GameObject.Name == $"{jobIndex}";

    private static Animator AnimatorOf(VIDA_Button button) => button.Get<Animator>()!;

    private static float WidthOf(VIDA_Button button) => ((RectTransform)button.Transform).Rect.Width;
}
