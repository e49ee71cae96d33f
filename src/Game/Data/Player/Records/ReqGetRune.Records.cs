namespace VIDA;

public partial class ReqGetRune
{
    [Wire]
    public partial class RequestParam
    {
        public long last_iid;
    }

    [Wire]
    public partial class Response
    {
        public Json_RuneData[] runes;
        public Json_RuneEnforceGaugeData[] rune_enforce_gauge;
        public int rune_storage;
        public int rune_storage_used;
    }
}
