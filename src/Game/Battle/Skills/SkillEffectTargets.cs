/*
 * Tells a skill's effect on its target from its self effect.
 */
namespace VIDA;

public enum SkillEffectTargets
{
    Target,
    Self,
}
