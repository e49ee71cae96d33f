/*
 * Names the moments that a skill can belong to; an unset field reads Used.
 */
namespace VIDA;

public enum ESkillTiming : byte
{
    Used,
    Passive,
    Wait,
    Dead,
    DamageCalculate,
    DamageControl,
    Reaction,
    FirstReaction,
    Auto,
    Dying,
    JudgeHP,
    Additional,
    AutoHpJudge,
}
