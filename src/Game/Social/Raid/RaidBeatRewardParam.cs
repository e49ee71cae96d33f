namespace VIDA;

public partial class RaidBeatRewardParam
{
}
