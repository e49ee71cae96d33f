/*
 * Numbers a unit's choices in battle, None being the default value.
 */
namespace VIDA;

public enum EBattleCommand
{
    None = 0,
    Attack = 1,
    Skill = 2,
    Item = 3,
    Wait = 4,
}
