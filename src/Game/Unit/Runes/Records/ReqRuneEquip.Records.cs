/*
 * Carries a unit's rune ids to the server, and the units and storage count back.
 */
namespace VIDA;

public partial class ReqRuneEquip
{
    public partial class RequestParam
    {
        public long unit_id;
        public long[] rune_ids;
    }

    public partial class Response
    {
        public Json_Unit[] units;
        public int rune_storage_used;
    }
}
