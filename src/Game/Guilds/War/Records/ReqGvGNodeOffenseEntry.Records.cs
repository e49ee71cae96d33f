namespace VIDA;

public partial class ReqGvGNodeOffenseEntry
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGPartyUnit[] offense;
        public JSON_GvGUsedItems[] unavailable_items;
        public JSON_AdventureData[] adventure_areas;
        public Json_BondData[] bonds;
    }
}
