/*
 * How a mission is displayed; Hide and Award get no badge.
 */
namespace VIDA;

public enum TrophyDispType
{
    None = 0,
    Hide = 1,
    Award = 2, // pays titles
    HideChallenge = 3,
}
