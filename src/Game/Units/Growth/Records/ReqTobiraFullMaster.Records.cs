/*
 * Defines the answer to ReqTobiraFullMaster, with the same six field names that GrowthAnswer.Apply
 * reads from its own body.
 */
namespace VIDA;

public partial class ReqTobiraFullMaster
{
    [Wire]
    public partial class Response
    {
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_Unit[] units;
        public JSON_PartyOverWrite[] party_decks;
        public Json_HotDealInfo[] hot_deals;
        public Json_InvalidSkill[] invalid_units;
    }
}
