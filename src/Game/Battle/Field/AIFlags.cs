/*
 * Single bits that AIParam sets from nonzero JSON fields; its CheckFlag accepts a mask if one bit
 * matches.
 */
namespace VIDA;

[Flags]
public enum AIFlags : long
{
    Positioning = 1,
    Sneaking = 2,
    DisableMove = 4,
    DisableAction = 8,
    DisableSkill = 16,
    DisableAvoid = 32,
    CastSkillFriendlyFire = 64,
    DisableJewelAttack = 128,
    SelfBuffOnly = 256,
    DisableTargetPriority = 512,
    UseOldSort = 1024,
}
