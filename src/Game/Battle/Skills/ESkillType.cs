/*
 * Names the kinds of skill; an unset field reads Attack.
 */
namespace VIDA;

public enum ESkillType : byte
{
    Attack,
    Skill,
    Passive,
    Item,
    Reaction,
    Additional,
}
