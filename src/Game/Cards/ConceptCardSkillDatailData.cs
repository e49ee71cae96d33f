namespace VIDA;

/// <summary>A line in the list of a card's skills.</summary>
public partial class ConceptCardSkillDatailData(
    ConceptCardEquipEffect effect, SkillData data, ConceptCardDetailAbility.ShowType type, LearningSkill? learning_skill = null)
{
    public ConceptCardEquipEffect effect = effect;
    public SkillData skill_data = data;
    public LearningSkill? learning_skill = learning_skill;
    public ConceptCardDetailAbility.ShowType type = type;
}
