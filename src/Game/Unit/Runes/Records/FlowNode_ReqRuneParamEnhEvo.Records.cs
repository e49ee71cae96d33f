namespace VIDA;

public partial class FlowNode_ReqRuneParamEnhEvo
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneParamEnhEvo.Response body;
    }
}
