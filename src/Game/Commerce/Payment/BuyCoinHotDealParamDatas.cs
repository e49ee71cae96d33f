namespace VIDA;

public partial class BuyCoinHotDealParamDatas
{
}
