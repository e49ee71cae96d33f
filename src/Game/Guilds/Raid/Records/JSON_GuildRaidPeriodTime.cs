namespace VIDA;

[Wire]
public partial class JSON_GuildRaidPeriodTime
{
    public string begin_time;
    public string open_time;
}
