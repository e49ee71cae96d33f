namespace VIDA;

public partial class RaidRewardParam
{
}
