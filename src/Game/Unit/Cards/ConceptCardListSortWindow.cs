/*
 * Packs sort keys and direction into one flags value: keys take bits 0 to 11, direction bits 24
 * and 25, so ATK with DESCENDING is 33554436.
 */
namespace VIDA;

/// <summary>The window that orders card lists.</summary>
public partial class ConceptCardListSortWindow
{
    [Flags]
    public enum Type
    {
        NONE = 0,
        LEVEL = 1 << 0,
        RARITY = 1 << 1,
        ATK = 1 << 2,
        DEF = 1 << 3,
        MAG = 1 << 4,
        MND = 1 << 5,
        SPD = 1 << 6,
        LUCK = 1 << 7,
        HP = 1 << 8,
        TIME = 1 << 9,
        TRUST = 1 << 10,
        AWAKE = 1 << 11,
        ASCENDING = 1 << 24,
        DESCENDING = 1 << 25,
    }
}
