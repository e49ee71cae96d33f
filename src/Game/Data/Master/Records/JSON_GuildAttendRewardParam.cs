namespace VIDA;

[Wire]
public partial class JSON_GuildAttendRewardParam
{
    public string id;
    public JSON_GuildAttendReward[] rewards;
}
