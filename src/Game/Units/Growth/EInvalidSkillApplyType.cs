/*
 * Tells in which kind of battle an excluded skill counts.
 */
namespace VIDA;

public enum EInvalidSkillApplyType
{
    COMMON,
    DUEL,
    GvG,
    DUEL_DEF,
}
