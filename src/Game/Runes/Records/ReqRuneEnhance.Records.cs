/*
 * Shapes one enhancement: the gauge flag goes out as 0 or 1, and a result of 1 in the answer means
 * success.
 */
namespace VIDA;

public partial class ReqRuneEnhance
{
    [Wire]
    public partial class RequestParam
    {
        public long rune_id;
        public int is_enforce_failure_gauge;
    }

    [Wire]
    public partial class Response
    {
        public Json_RuneData[] runes;
        public Json_Item[] items;
        public Json_PlayerData player;
        public Json_RuneEnforceGaugeData[] rune_enforce_gauge;
        public int result;
    }
}
