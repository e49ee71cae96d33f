namespace VIDA;

public partial class ReqGuildRaidRankingDamageSummary
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildRaidRankingDamage[] ranking_damage;
        public int totalPage;
    }
}
