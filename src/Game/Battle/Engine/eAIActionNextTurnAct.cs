/*
 * Numbered by position from NONE = 0; inserting a member shifts later ones.
 */
namespace VIDA;

public enum eAIActionNextTurnAct
{
    NONE,
    NEXT_ACTION,
    THIS_ACTION,
    SPECIFIED_ACTION,
}
