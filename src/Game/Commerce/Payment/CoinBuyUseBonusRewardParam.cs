namespace VIDA;

public partial class CoinBuyUseBonusRewardParam
{
}
