namespace VIDA;

public partial class RaidDamageRatioRewardParam
{
}
