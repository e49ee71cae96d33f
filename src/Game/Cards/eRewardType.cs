/*
 * Numbers the kinds of reward, with None as the default value.
 */
namespace VIDA;

public enum eRewardType
{
    None = 0,
    Item = 1,
    Artifact = 2,
    Coin = 3,
    Gold = 4,
    ConceptCard = 5,
}
