/*
 * Shapes the request that saves runes for a party's deck, which ptype tells apart.
 */
namespace VIDA;

public partial class ReqRuneEquip_OverWrite
{
    [Wire]
    public partial class RequestParam
    {
        public long unit_iid;
        public long[] rune_iids;
        public string ptype;
    }

    [Wire]
    public partial class Response
    {
        public JSON_PartyOverWrite[] party_decks;
    }
}
