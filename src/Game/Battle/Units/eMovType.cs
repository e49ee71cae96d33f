/*
 * Names three kinds of movement; MAX, being 3, counts them.
 */
namespace VIDA;

public enum eMovType
{
    Normal,
    HighSpeed,
    Flying,
    MAX,
}
