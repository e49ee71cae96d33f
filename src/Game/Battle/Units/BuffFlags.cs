/*
 * Single-bit switches packed by FlagsOf and tested through BuffEffectParam's properties.
 */
namespace VIDA;

[Flags]
public enum BuffFlags
{
    UpReplenish = 1 << 0,
    NoDisabled = 1 << 1,
    NoBuffTurn = 1 << 2,
    AvoidPerfect = 1 << 3,
    AvoidMiss = 1 << 4,
    UpReplenishUseSkillCtr = 1 << 5,
}
