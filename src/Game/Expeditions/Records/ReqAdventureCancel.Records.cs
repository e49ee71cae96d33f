/*
 * Shapes the answer to adventure/cancel: the areas alone.
 */
namespace VIDA;

public partial class ReqAdventureCancel
{
    [Wire]
    public partial class Response
    {
        public JSON_AdventureData[] adventure_areas;
    }
}
