namespace VIDA;

/// <summary>The list entry that shows a skill of a card.</summary>
public partial class ConceptCardDetailAbility
{
    public enum ShowType { None, Skill, Ability, LockSkill }
}
