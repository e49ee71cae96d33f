/*
 * Says whose state an effect's check looks at; Target is 0, the default.
 */
namespace VIDA;

public enum EffectCheckTargets : byte
{
    Target,
    User,
}
