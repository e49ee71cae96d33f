/*
 * Names the ways of casting; an unset field reads Chant.
 */
namespace VIDA;

public enum ECastTypes : byte
{
    Chant,
    Charge,
    Jump,
}
