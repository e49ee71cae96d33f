/*
 * Answers with refreshed areas and, where not null, the player's items.
 */
namespace VIDA;

public partial class ReqAdventureTimeReduce
{
    public partial class Response
    {
        public JSON_AdventureData[] adventure_areas;
        public Json_Item[] items;
    }
}
