namespace VIDA;

public partial class RaidDamageAmountRewardParam
{
}
