/*
 * Kinds of damage in one byte; ProtectSkillParam casts raw data numbers to it, so the order must
 * stay.
 */
namespace VIDA;

public enum DamageTypes : byte
{
    None,
    TotalDamage,
    PhyDamage,
    MagDamage,
}
