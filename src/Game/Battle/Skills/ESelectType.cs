/*
 * Names the shapes of a selection; an unset field reads Cross.
 */
namespace VIDA;

public enum ESelectType : byte
{
    Cross,
    Diamond,
    Square,
    Laser,
    All,
    Wall,
    WallPlus,
    Bishop,
    Victory,
    LaserSpread,
    LaserWide,
    Horse,
    LaserTwin,
    LaserTriple,
    SquareOutline,
}
