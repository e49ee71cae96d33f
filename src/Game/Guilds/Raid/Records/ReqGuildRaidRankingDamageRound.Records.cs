namespace VIDA;

public partial class ReqGuildRaidRankingDamageRound
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildRaidRankingDamage[] ranking_damage;
        public int totalPage;
    }
}
