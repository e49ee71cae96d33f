namespace VIDA;

public partial class BuyCoinShopParam
{
}
