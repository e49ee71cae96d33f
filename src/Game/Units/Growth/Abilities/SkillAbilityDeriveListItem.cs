/*
 * Fills one entry for a set of artifacts with copies of three templates: an icon for each trigger,
 * and a list for each ability and each skill that the set changes.
 */
namespace VIDA;

/// <summary>Artifacts that are worn together, and each skill and ability above what it turns into by that.</summary>
public class SkillAbilityDeriveListItem : Component
{
    public ArtifactIcon TriggerTemplate;
    public AbilityDeriveList m_AbilityDeriveListTemplate;
    public SkillDeriveList m_SkillDeriveListTemplate;

    public void Setup(SkillAbilityDeriveData data)
    {
        var set = data.m_SkillAbilityDeriveParam;
        DataSource.Bind(GameObject, set);
        // An icon gets its position in deriveTriggers, counted from 0, not the trigger itself.
        TriggerTemplate.Repeat(Enumerable.Range(0, set.deriveTriggers.Length), static (icon, index) => icon.DeriveTriggerIndex = index);
        // Three pairs of which two share a base make two lists, one with two results.
        m_AbilityDeriveListTemplate.Repeat(data.GetAvailableAbilityDeriveParams().GroupBy(static pair => pair.m_BaseParam!), static (list, pairs) => list.SetupWithAbilityParam(pairs.Key, pairs));
        m_SkillDeriveListTemplate.Repeat(data.GetAvailableSkillDeriveParams().GroupBy(static pair => pair.m_BaseParam!), static (list, pairs) => list.Setup(pairs.Key, pairs, showsBase: true));
    }
}
