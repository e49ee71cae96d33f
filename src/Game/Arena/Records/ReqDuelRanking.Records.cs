/*
 * Shapes the ranking answer; my_ranking has the same type as the entries.
 */
namespace VIDA;

public partial class ReqDuelRanking
{
    [Wire]
    public partial class Response
    {
        public JSON_DuelPlayerData[] duel_ranking;
        public JSON_DuelPlayerData my_ranking;
        public int total_page;
    }
}
