/*
 * Answer to ReqUnitRentalLeave, whose node applies each part only if it is there.
 */
namespace VIDA;

public partial class ReqUnitRentalLeave
{
    [Wire]
    public partial class Response
    {
        public string leave_unit_iname;
        public Json_Item[] return_items;
        public Json_Item[] items;
    }
}
