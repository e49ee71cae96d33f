namespace VIDA;

public partial class ReqBookmarkBulkSkip
{
    [Wire]
    public partial class Response
    {
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_Unit[] units;
        public Json_BtlRewardConceptCard[] cards;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
        public int guildraid_bp_charge;
        public string[] bgms;
        public int rune_storage_used;
        public JSON_StoryExChallengeCount story_ex_challenge;
        public Json_RuneData[] runes_detail;
        public JSON_TrophyProgress[] guild_trophies;
        public Json_HotDealInfo[] hot_deals;
        public JSON_QuestProgress[] quests;
        public int gold;
        public BattleCore.Json_BtlDrop[] drops;
        public int is_mail_cards;
    }
}
