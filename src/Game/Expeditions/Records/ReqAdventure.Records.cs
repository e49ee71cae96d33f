/*
 * Shapes the answer to adventure: the areas and two counts.
 */
namespace VIDA;

public partial class ReqAdventure
{
    [Wire]
    public partial class Response
    {
        public JSON_AdventureData[] adventure_areas;
        public int sally_count;
        public int adventure_end_count;
    }
}
