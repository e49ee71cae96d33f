namespace VIDA;

/// <summary>A featured unit in one of its jobs. Asked to, it shows that job's attack.</summary>
public class GachaUnitPreview : UnitPreview
{
    public const string ID_BATTLE_SKILL = "B_SKL";

    private string? mCurrentJobID;
    private bool attacks;

    public UnitData? GUnitData { get; set; }

    protected override string ActionID => attacks ? ID_BATTLE_SKILL : ID_ACTION;

    public void SetGachaUnitData(UnitData unit, string job) => (GUnitData, mCurrentJobID) = (unit, job);

    /// <summary>There is nobody to hit.</summary>
    public override bool IsEventAllowed(AnimEvent e) => false;

    protected override void PostSetup()
    {
        var job = GUnitData?.Jobs?.FirstOrDefault(job => job.JobID == mCurrentJobID) ?? GUnitData?.CurrentJob;
        string? clip = SkillSequence.FindSequence(job?.GetAttackSkill().SkillParam.motion)?.SkillAnimation.Name;
        attacks = !string.IsNullOrEmpty(clip);
        if (attacks) LoadUnitAnimationAsync(ID_BATTLE_SKILL, clip!, addJobName: false);
        base.PostSetup();
    }
}
