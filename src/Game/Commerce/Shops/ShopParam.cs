namespace VIDA;

public partial class ShopParam
{
}
