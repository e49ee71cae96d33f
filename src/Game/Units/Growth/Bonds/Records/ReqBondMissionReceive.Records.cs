/*
 * The answer to taking a mission's reward: the missions, the player, and the items, cards and
 * runes that rewards touch.
 */
namespace VIDA;

public partial class ReqBondMissionReceive
{
    [Wire]
    public partial class Response
    {
        public JSON_BondMissionData[] missions;
        public Json_PlayerData player;
        public Json_Item[] items;
        public JSON_ConceptCard[] cards;
        public Json_RuneData[] runes_detail;
        public int is_mail_cards;
        public int rune_storage_used;
    }
}
