/*
 * Answers a cancel with the areas that TakeAreas then refreshes.
 */
namespace VIDA;

public partial class ReqAdventureCancel
{
    public partial class Response
    {
        public JSON_AdventureData[] adventure_areas;
    }
}
