/*
 * Three cases, where UNKNOWN is 0 and so the default.
 */
namespace VIDA;

public enum eMapBreakSideType
{
    UNKNOWN,
    PLAYER,
    ENEMY,
}
