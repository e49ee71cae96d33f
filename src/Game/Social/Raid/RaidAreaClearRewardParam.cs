namespace VIDA;

public partial class RaidAreaClearRewardParam
{
}
