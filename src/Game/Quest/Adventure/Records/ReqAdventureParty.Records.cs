/*
 * Answers a party change with the areas for TakeAreas.
 */
namespace VIDA;

public partial class ReqAdventureParty
{
    public partial class Response
    {
        public JSON_AdventureData[] adventure_areas;
    }
}
