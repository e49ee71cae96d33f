namespace VIDA;

public partial class GuildAttendParam
{
}
