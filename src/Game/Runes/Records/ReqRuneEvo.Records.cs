/*
 * Shapes an evolution: only the rune's id goes out, and changed runes come back.
 */
namespace VIDA;

public partial class ReqRuneEvo
{
    [Wire]
    public partial class RequestParam
    {
        public long rune_id;
    }

    [Wire]
    public partial class Response
    {
        public Json_RuneData[] runes;
        public Json_Item[] items;
        public Json_PlayerData player;
    }
}
