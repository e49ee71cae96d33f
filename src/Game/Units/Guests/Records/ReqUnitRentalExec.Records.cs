/*
 * Answer to ReqUnitRentalExec; without units, its node leaves the player's data alone.
 */
namespace VIDA;

public partial class ReqUnitRentalExec
{
    [Wire]
    public partial class Response
    {
        public Json_Unit[] units;
    }
}
