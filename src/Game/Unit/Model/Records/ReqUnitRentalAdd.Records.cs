/*
 * Holds the units array that answers a rental add request.
 */
namespace VIDA;

public partial class ReqUnitRentalAdd
{
    public partial class Response
    {
        public Json_Unit[] units;
    }
}
