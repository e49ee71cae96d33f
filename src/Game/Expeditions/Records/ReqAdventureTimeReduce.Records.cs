/*
 * Shapes the answer to adventure/time/reduce: areas and items.
 */
namespace VIDA;

public partial class ReqAdventureTimeReduce
{
    [Wire]
    public partial class Response
    {
        public JSON_AdventureData[] adventure_areas;
        public Json_Item[] items;
    }
}
