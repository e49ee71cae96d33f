/*
 * Points in a battle at which effects are checked; an unset timing reads as ActionStart, not
 * Eternal.
 */
namespace VIDA;

public enum EffectCheckTimings : byte
{
    ActionStart,
    Eternal,
    SkillEnd,
    AttackEnd,
    DamageEnd,
    GutsEnd,
    ClockCountUp,
    Moment,
    ActionEnd,
    MomentStart,
    AvoidEnd,
}
