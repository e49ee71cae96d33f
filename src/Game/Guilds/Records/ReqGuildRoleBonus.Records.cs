/*
 * Declares what the role bonus sends and receives: the guild's id goes out, and the rewards come
 * back with the player's goods.
 */
namespace VIDA;

public partial class ReqGuildRoleBonus
{
    [Wire]
    public partial class RequestParam
    {
        public long gid;
    }

    [Wire]
    public partial class Response
    {
        public JSON_GUildRoleBonusReward[] rewards;
        public int status;
        public Json_PlayerData player;
        public Json_Item[] items;
        public JSON_ConceptCard[] cards;
        public Json_RuneData[] runes;
        public int rune_storage_used;
    }
}
