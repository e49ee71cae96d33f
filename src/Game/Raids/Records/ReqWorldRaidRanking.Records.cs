/*
 * Shapes the ranking's answer, with the player's own row apart and the count of pages.
 */
namespace VIDA;

public partial class ReqWorldRaidRanking
{
    [Wire]
    public partial class Response
    {
        public JSON_WorldRaidRankingData[] worldraid_ranking;
        public JSON_WorldRaidRankingData my_info;
        public int total_page;
    }
}
