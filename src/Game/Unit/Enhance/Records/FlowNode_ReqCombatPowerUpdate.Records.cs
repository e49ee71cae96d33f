/*
 * Nests the ReqCombatPowerUpdate reply under body in the shared response.
 */
namespace VIDA;

public partial class FlowNode_ReqCombatPowerUpdate
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqCombatPowerUpdate.Response body;
    }
}
