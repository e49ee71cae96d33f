namespace VIDA;

/// <summary>An instance of a skill, as a unit owns or uses it.</summary>
public partial class SkillData
{
}
