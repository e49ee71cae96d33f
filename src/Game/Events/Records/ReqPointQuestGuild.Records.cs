/*
 * Shapes the answer about the guild: its reward statuses, its standing and its point total.
 */
namespace VIDA;

public partial class ReqPointQuestGuild
{
    [Wire]
    public partial class Response
    {
        public JSON_PointQuestRewardStatusData[] reward_statuses;
        public JSON_PointQuestGuildInfoData guild_info;
        public int guild_total_point;
    }
}
