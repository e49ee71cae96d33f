namespace VIDA;

public partial class RaidCompleteRewardParam
{
}
