namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRankingGuild : JSON_ViewGuild
{
    public int member_count;
    public int member_max;
}
