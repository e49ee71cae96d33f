/*
 * Two cases numbered by order: PASS is 0, TERRAIN is 1.
 */
namespace VIDA;

public enum eMapBreakRayType
{
    PASS,
    TERRAIN,
}
