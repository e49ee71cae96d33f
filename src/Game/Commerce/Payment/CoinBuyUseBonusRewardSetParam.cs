namespace VIDA;

public partial class CoinBuyUseBonusRewardSetParam
{
}
