/*
 * Answer to ReqUnitRentalAdd, whose node requires at least one unit in it.
 */
namespace VIDA;

public partial class ReqUnitRentalAdd
{
    [Wire]
    public partial class Response
    {
        public Json_Unit[] units;
    }
}
