/*
 * Names one rune in the request and brings runes, items and player data back.
 */
namespace VIDA;

public partial class ReqRuneEvo
{
    public partial class RequestParam
    {
        public long rune_id;
    }

    public partial class Response
    {
        public Json_RuneData[] runes;
        public Json_Item[] items;
        public Json_PlayerData player;
    }
}
