namespace VIDA;

public partial class TrophyStarMissionRewardParam
{
}
