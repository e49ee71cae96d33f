namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRanking
{
    public int rank;
    public long score;
    public JSON_GuildRaidRankingGuild guild;
}
