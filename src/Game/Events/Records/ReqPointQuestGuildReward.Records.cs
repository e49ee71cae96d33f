/*
 * Shapes the answer to a claim of guild rewards. Beside the gifts it carries the player's data and
 * belongings, trophy and bingo progress, and the same statuses, standing and total as the answer
 * of ReqPointQuestGuild, so one answer covers both.
 */
namespace VIDA;

public partial class ReqPointQuestGuildReward
{
    [Wire]
    public partial class Response
    {
        public JSON_PointQuestRewardData[] rewards;
        public Json_PlayerData player;
        public Json_Unit[] units;
        public Json_Item[] items;
        public Json_Artifact[] artifacts;
        public JSON_ConceptCard[] cards;
        public Json_RuneData[] runes;
        public int rune_storage_used;
        public JSON_PointQuestRewardStatusData[] reward_statuses;
        public JSON_PointQuestGuildInfoData guild_info;
        public int guild_total_point;
        public int is_reward;
        public int is_guild_reward;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
    }
}
