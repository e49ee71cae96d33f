/*
 * Shapes the reset of one evolution value, which evo_slot picks by slot and not by list index.
 */
namespace VIDA;

public partial class ReqRuneResetStatusEvo
{
    [Wire]
    public partial class RequestParam
    {
        public long rune_id;
        public int cost_index;
        public int evo_slot;
    }

    [Wire]
    public partial class Response
    {
        public Json_RuneData[] runes;
        public Json_Item[] items;
        public Json_PlayerData player;
    }
}
