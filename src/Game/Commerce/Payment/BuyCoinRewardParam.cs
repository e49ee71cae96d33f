namespace VIDA;

public partial class BuyCoinRewardParam
{
}
