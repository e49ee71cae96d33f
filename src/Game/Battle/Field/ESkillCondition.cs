namespace VIDA;

public enum ESkillCondition : byte
{
    None,
    Dying,
    MapEffect,
    Weather,
    CardSkill,
    JudgeHP,
    CardLsSkill,
}
