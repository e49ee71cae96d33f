namespace VIDA;

public partial class FlowNode_ReqRuneEnhance
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneEnhance.Response body;
    }
}
