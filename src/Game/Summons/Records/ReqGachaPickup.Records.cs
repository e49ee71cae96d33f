/*
 * Carries the choices and their required number, which FlowNode_ReqGachaPickup passes to
 * GachaWindow.
 */
namespace VIDA;

public partial class ReqGachaPickup
{
    [Wire]
    public partial class Response
    {
        public Json_GachaPickups[] pickups;
        public int pickup_select_num;
    }
}
