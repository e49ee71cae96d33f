/*
 * Shapes the answer about a point event: statuses, best points, shop and the player's standing,
 * with both reward flags as numbers.
 */
namespace VIDA;

public partial class ReqPointQuest
{
    [Wire]
    public partial class Response
    {
        public JSON_PointQuestRewardStatusData[] reward_statuses;
        public JSON_PointQuestBestPointData[] best_points;
        public JSON_ShopListArray.Shops shop;
        public JSON_PointQuestPlayerInfoData my_info;
        public int is_reward;
        public int is_guild_reward;
    }
}
