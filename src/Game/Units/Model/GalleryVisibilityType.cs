/*
 * Three visibility choices, numbered 0 to 2 in declaration order.
 */
namespace VIDA;

public enum GalleryVisibilityType
{
    None,
    Hide,
    OnlyPossession,
}
