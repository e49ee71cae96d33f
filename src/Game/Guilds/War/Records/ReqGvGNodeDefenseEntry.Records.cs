namespace VIDA;

public partial class ReqGvGNodeDefenseEntry
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGParty[] defenses;
        public JSON_GvGUsedUnitData[] used_units;
        public int totalPage;
        public int total_beat_num;
        public JSON_GvGUsedItems[] unavailable_items;
        public int[] used_cards;
        public int[] used_artifacts;
        public int[] used_runes;
    }
}
