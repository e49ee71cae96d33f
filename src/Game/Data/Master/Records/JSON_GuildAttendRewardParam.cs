namespace VIDA;

public partial class JSON_GuildAttendRewardParam
{
    public string id;
    public JSON_GuildAttendReward[] rewards;
}
