/*
 * Kinds of unit on the map; Unit.UnitType falls back to Unit when the unit's record is missing.
 */
namespace VIDA;

public enum EUnitType
{
    Unit,
    Treasure,
    Gem,
    EventUnit,
    BreakObj,
}
