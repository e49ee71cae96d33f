/*
 * Names the kinds of line; an unset field reads None.
 */
namespace VIDA;

public enum ELineType : byte
{
    None,
    Direct,
    Curved,
    Stab,
}
