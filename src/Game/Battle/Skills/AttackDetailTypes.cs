/*
 * Numbers the detailed attack kinds from None, 0, to MAX, one past Jump.
 */
namespace VIDA;

public enum AttackDetailTypes : byte
{
    None,
    Slash,
    Stab,
    Blow,
    Shot,
    Magic,
    Jump,
    MAX,
}
