namespace VIDA;

/// <summary>What must be worn for a derivation.</summary>
public partial class SkillAbilityDeriveTriggerParam(ESkillAbilityDeriveConds triggerType, string triggerIname)
{
    public ESkillAbilityDeriveConds m_TriggerType = triggerType;
    public string m_TriggerIname = triggerIname;

    /// <summary>All runs of neighbouring triggers, each backwards: A, BA, CBA, B, CB, C.</summary>
    public static List<SkillAbilityDeriveTriggerParam[]> CreateCombination(SkillAbilityDeriveTriggerParam[] triggers)
    {
        var runs = new List<SkillAbilityDeriveTriggerParam[]>();
        for (var start = 0; start < triggers.Length; start++)
        {
            for (var end = start + 1; end <= triggers.Length; end++) runs.Add([.. triggers[start..end].Reverse()]);
        }
        return runs;
    }
}
