/*
 * Carries what comes back when an auto-repeat run ends: the run itself, the player's records and
 * the progress of trophies, quests and challenges. Each part is a member of its own, so a reader
 * has to take them up one by one.
 */
namespace VIDA;

public partial class ReqAutoRepeatQuestEnd
{
    [Wire]
    public partial class Response
    {
        public Json_AutoRepeatQuestData auto_repeat;
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_Unit[] units;
        public Json_BtlRewardConceptCard[] cards;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
        public JSON_TrophyProgress[] guild_trophies;
        public JSON_QuestProgress[] quests;
        public JSON_ChapterCount area;
        public int guildraid_bp_charge;
        public int rune_storage_used;
        public JSON_StoryExChallengeCount story_ex_challenge;
        public Json_RuneData[] runes_detail;
        public Json_HotDealInfo[] hot_deals;
    }
}
