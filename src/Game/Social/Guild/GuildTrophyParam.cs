namespace VIDA;

public partial class GuildTrophyParam
{
}
