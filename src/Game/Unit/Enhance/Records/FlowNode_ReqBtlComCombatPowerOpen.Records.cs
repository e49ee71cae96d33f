/*
 * Nests the ReqBtlComCombatPowerOpen reply under body in the shared response.
 */
namespace VIDA;

public partial class FlowNode_ReqBtlComCombatPowerOpen
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqBtlComCombatPowerOpen.Response body;
    }
}
