namespace VIDA;

public partial class FlowNode_ReqGuildAttend
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildAttend.Response body;
    }
}
