namespace VIDA;

public enum eCoinBuyUseBonusType
{
    None = 0,
    Daily = 1,
    Period = 2,
    Max = 3,
}
