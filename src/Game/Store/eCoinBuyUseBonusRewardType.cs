namespace VIDA;

public enum eCoinBuyUseBonusRewardType
{
    None = 0,
    Item = 1,
    Gold = 2,
    Coin = 3,
    Artifact = 4,
    Unit = 5,
    ConceptCard = 6,
    Award = 7,
}
