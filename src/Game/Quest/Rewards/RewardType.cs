/*
 * Tells kinds of reward apart by fixed numbers, including none.
 */
namespace VIDA;

public enum RewardType
{
    Item = 0,
    Gold = 1,
    Coin = 2,
    Artifact = 3,
    Unit = 4,
    Award = 5,
    ConceptCard = 6,
    Nothing = 100,
}
