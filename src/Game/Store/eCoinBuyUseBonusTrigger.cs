namespace VIDA;

public enum eCoinBuyUseBonusTrigger
{
    None = 0,
    Buy = 1,
    Use = 2,
    Max = 3,
}
