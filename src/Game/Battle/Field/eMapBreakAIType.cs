/*
 * Tells apart four cases, with NONE as 0 and default.
 */
namespace VIDA;

public enum eMapBreakAIType
{
    NONE,
    ALL,
    PALL,
    EALL,
}
