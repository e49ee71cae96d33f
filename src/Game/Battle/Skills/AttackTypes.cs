/*
 * Tells physical from magical attacks; an unset field reads None.
 */
namespace VIDA;

public enum AttackTypes : byte
{
    None,
    PhyAttack,
    MagAttack,
}
