namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRankingMember
{
    public int role;
    public int rank;
    public long score;
    public string name;
    public int lv;
    public string unit;
    public int unit_strength_total;
    public JSON_GuildRaidRankingMemberBoss[] bosses;
}
