/*
 * Holds the units array that answers a rental exec request.
 */
namespace VIDA;

public partial class ReqUnitRentalExec
{
    public partial class Response
    {
        public Json_Unit[] units;
    }
}
