namespace VIDA;

public enum eResetCostType
{
    None = 0,
    Coin = 1,
    Item = 2,
}
