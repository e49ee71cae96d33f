/*
 * Names the kinds of thing a NewBadgeParam can mark, stored in one byte.
 */
namespace VIDA;

public enum NewBadgeType : byte
{
    None = 0,
    Unit = 1,
    Item = 2,
    Artifact = 3,
}
