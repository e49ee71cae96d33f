namespace VIDA;

public partial class BuyCoinProductParam
{
}
