/*
 * Shapes the request that saves runes on the unit itself, with one id per slot.
 */
namespace VIDA;

public partial class ReqRuneEquip
{
    [Wire]
    public partial class RequestParam
    {
        public long unit_id;
        public long[] rune_ids;
    }

    [Wire]
    public partial class Response
    {
        public Json_Unit[] units;
        public int rune_storage_used;
    }
}
