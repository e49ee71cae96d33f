/*
 * Shapes the answer to adventure/end, which brings back the areas, drops, counts and books
 * together with the player, items, units, artifacts, cards, runes and trophy progress, so that one
 * answer covers the whole return.
 */
namespace VIDA;

public partial class ReqAdventureEnd
{
    [Wire]
    public partial class Response
    {
        public JSON_AdventureData[] adventure_areas;
        public JSON_AdventureDrop[] drops;
        public int sally_count;
        public int adventure_end_count;
        public JSON_AdventureBook[] books;
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_Unit[] units;
        public Json_Artifact[] artifacts;
        public JSON_ConceptCard[] concept_cards;
        public Json_RuneData[] runes_detail;
        public int rune_storage_used;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
        public JSON_TrophyProgress[] guild_trophies;
    }
}
