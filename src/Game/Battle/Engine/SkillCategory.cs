/*
 * AIParam reads priorities as positions here: 0 is Damage, 1 Heal.
 */
namespace VIDA;

public enum SkillCategory
{
    Damage,
    Heal,
    Support,
    CureCondition,
    FailCondition,
    DisableCondition,
    Transform,
    Protect,
    Manipulate,
}
