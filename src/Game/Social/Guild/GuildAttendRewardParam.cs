namespace VIDA;

public partial class GuildAttendRewardParam
{
}
