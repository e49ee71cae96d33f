namespace VIDA;

public enum eProductType
{
    Undefined = 0,
    BuyCoinProduct = 1,
    BuyCoinStepupProduct = 2,
}
