/*
 * Numbers the filters for concept cards; Max is one past the last, so they run from 1 to 3.
 */
namespace VIDA;

public enum eConceptCardFilterTypes
{
    None = 0,
    Rarity = 1,
    Birth = 2,
    CardGroup = 3,
    Max = 4,
}
