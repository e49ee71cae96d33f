/*
 * Numbers the kinds of unlock from Job, 0; None is -1.
 */
namespace VIDA;

public partial class QuestClearUnlockUnitDataParam
{
    public enum EUnlockTypes
    {
        None = -1,
        Job,
        Skill,
        Ability,
        LeaderSkill,
        MasterAbility,
        CollaboAbility,
    }
}
