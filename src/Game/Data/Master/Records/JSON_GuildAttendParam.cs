namespace VIDA;

[Wire]
public partial class JSON_GuildAttendParam
{
    public int id;
    public string start_at;
    public string end_at;
    public JSON_GuildAttendRewardDetail[] rewards;
}
