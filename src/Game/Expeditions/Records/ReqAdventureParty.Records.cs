/*
 * Shapes the answer to adventure/party: the areas alone.
 */
namespace VIDA;

public partial class ReqAdventureParty
{
    [Wire]
    public partial class Response
    {
        public JSON_AdventureData[] adventure_areas;
    }
}
