namespace VIDA;

/// <summary>Tells what the skill does that is bound above it.</summary>
public class SkillText : Component, IGameParameter
{
    public Label? Name;
    public Label? About;

    public void UpdateValue()
    {
        var skill = DataSource.FindDataOfClass<SkillParam>(GameObject, null);
        GameUtility.SetText(Name, skill?.name ?? LocalizedText.Get("sys.LEADER_SKILL_NONE"));
        GameUtility.SetText(About, skill is null ? "" : SkillEffects.Of(skill));
    }
}
