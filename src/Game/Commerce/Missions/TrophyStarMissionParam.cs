namespace VIDA;

public partial class TrophyStarMissionParam
{
}
