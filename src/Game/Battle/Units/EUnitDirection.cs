/*
 * Facings along the grid axes, opposite ones two apart (0 and 2, 1 and 3); Auto, 4, lies outside
 * them.
 */
namespace VIDA;

public enum EUnitDirection
{
    PositiveX,
    PositiveY,
    NegativeX,
    NegativeY,
    Auto,
}
