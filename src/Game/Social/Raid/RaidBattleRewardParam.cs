namespace VIDA;

public partial class RaidBattleRewardParam
{
}
