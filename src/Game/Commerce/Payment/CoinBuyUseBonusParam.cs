namespace VIDA;

public partial class CoinBuyUseBonusParam
{
}
