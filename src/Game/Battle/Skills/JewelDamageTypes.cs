/*
 * Names the ways to count jewel damage; an unset field reads None.
 */
namespace VIDA;

public enum JewelDamageTypes : byte
{
    None,
    Calc,
    Scale,
    Fixed,
}
