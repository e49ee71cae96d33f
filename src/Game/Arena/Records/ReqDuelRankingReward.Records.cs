/*
 * Shapes the answer with ranking rewards. Daily and season rewards have types of their own, so
 * readers handle them separately.
 */
namespace VIDA;

public partial class ReqDuelRankingReward
{
    [Wire]
    public partial class Response
    {
        public JSON_DuelDailyRankingRewardData daily;
        public JSON_DuelSeasonRankingRewardData season;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
        public Json_Item[] items;
        public Json_HotDealInfo[] hot_deals;
    }
}
