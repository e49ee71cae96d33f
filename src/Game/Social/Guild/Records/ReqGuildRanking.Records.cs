/*
 * Shapes a guild ranking answer, with self_rank held apart from the ranked list.
 */
namespace VIDA;

public partial class ReqGuildRanking
{
    public partial class Response
    {
        public JSON_CombatPowerRankingViewGuild self_rank;
        public JSON_CombatPowerRankingViewGuild[] ranking;
    }
}
