/*
 * Four cases numbered by order, so ALL is the default.
 */
namespace VIDA;

public enum eMapBreakClashType
{
    ALL,
    PALL,
    EALL,
    INVINCIBLE,
}
