namespace VIDA;

/// <summary>The reward that a display with room for one shows; None leaves it to the order of the display.</summary>
public enum TrophyRewardPriority
{
    None = 0,
    Item = 1,
    Gold = 2,
    Coin = 3,
    ConceptCard = 4,
    Stamina = 5,
    Exp = 6,
}
