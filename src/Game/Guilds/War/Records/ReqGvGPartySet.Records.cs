namespace VIDA;

public partial class ReqGvGPartySet
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGPresetPartyUnits[] parties;
        public JSON_PartyOverWrite[] party_decks;
        public Json_InvalidSkill[] invalid_units;
    }
}
