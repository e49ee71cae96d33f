namespace VIDA;

public partial class ReqGuildRanking
{
    [Wire]
    public partial class Response
    {
        public JSON_CombatPowerRankingViewGuild self_rank;
        public JSON_CombatPowerRankingViewGuild[] ranking;
    }
}
