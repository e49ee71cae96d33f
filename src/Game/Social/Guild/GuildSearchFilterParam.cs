namespace VIDA;

public partial class GuildSearchFilterParam
{
}
