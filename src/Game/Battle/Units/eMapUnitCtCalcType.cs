/*
 * Tells two ways of calculation apart; FIXED is 0, the default.
 */
namespace VIDA;

public enum eMapUnitCtCalcType
{
    FIXED,
    SCALE,
}
