/*
 * Shapes the reset of a rune's base value, where cost_index says which cost is paid.
 */
namespace VIDA;

public partial class ReqRuneResetParamBase
{
    [Wire]
    public partial class RequestParam
    {
        public long rune_id;
        public int cost_index;
    }

    [Wire]
    public partial class Response
    {
        public Json_RuneData[] runes;
        public Json_Item[] items;
        public Json_PlayerData player;
    }
}
