namespace VIDA;

public partial class ReqGvGBattle
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGPartyUnit[] offense;
        public int win_num;
        public int beat_num;
        public int seed;
        public JSON_GvGUsedUnitData[] used_units;
        public int cool_time;
        public int[] used_cards;
        public int[] used_artifacts;
        public int[] used_runes;
        public int maxActionNum;
        public JSON_AdventureData[] adventure_areas;
        public Json_BondData[] bonds;
    }
}
