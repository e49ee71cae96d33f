/*
 * Declares what guild attendance sends and receives: the guild's id goes out, and back come the
 * attendance, the rewards and the player's goods, which are null where the answer leaves them out.
 */
namespace VIDA;

public partial class ReqGuildAttend
{
    [Wire]
    public partial class RequestParam
    {
        public long gid;
    }

    [Wire]
    public partial class Response
    {
        public int yesterday_attendance;
        public string[] attend_guild_member_uids;
        public int status;
        public JSON_GuildAttendReward[] rewards;
        public Json_PlayerData player;
        public Json_Item[] items;
        public JSON_ConceptCard[] cards;
        public Json_RuneData[] runes;
        public int rune_storage_used;
        public JSON_TrophyProgress[] guild_trophies;
    }
}
