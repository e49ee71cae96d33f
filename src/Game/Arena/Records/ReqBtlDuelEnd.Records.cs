/*
 * Shapes the answer to the end of a duel. The rewards in reward_break_down are split by win, loss
 * and streak, while chain_win_reward is one flat array; is_mail_cards is a number, not a bool.
 */
namespace VIDA;

public partial class ReqBtlDuelEnd
{
    [Wire]
    public partial class Response
    {
        public Json_PlayerData player;
        public JSON_DuelBattleResultData btl_result;
        public JSON_DuelRewardDetailData reward_break_down;
        public JSON_DuelRewardData[] chain_win_reward;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
        public JSON_TrophyProgress[] guild_trophies;
        public Json_HotDealInfo[] hot_deals;
        public Json_Item[] items;
        public JSON_ConceptCard[] cards;
        public Json_RuneData[] runes_detail;
        public int is_mail_cards;
        public int rune_storage_used;
    }
}
