namespace VIDA;

public partial class FlowNode_ReqBtlComCombatPowerOpen
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqBtlComCombatPowerOpen.Response body;
    }
}
