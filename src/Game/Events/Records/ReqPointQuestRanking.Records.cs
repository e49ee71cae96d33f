/*
 * Shapes one answer of the ranking: rows, the player's own row and the page count.
 */
namespace VIDA;

public partial class ReqPointQuestRanking
{
    [Wire]
    public partial class Response
    {
        public JSON_PointQuestRankingData[] ranking;
        public JSON_PointQuestRankingData my_ranking;
        public int total_page;
    }
}
