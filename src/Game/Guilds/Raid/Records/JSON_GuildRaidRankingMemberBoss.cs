namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRankingMemberBoss
{
    public int boss_id;
    public int rank;
}
