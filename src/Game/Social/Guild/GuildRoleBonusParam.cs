namespace VIDA;

public partial class GuildRoleBonusParam
{
}
