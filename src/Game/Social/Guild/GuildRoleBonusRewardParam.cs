namespace VIDA;

public partial class GuildRoleBonusRewardParam
{
}
