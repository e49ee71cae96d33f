namespace VIDA;

public partial class BuyCoinProductConvertParam
{
}
