/*
 * Sides in a battle; Player is 0, so a side that was never set reads as Player.
 */
namespace VIDA;

public enum EUnitSide
{
    Player,
    Enemy,
    Neutral,
}
