namespace VIDA;

public partial class FlowNode_ReqCustomApi
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqCustomApi.Response body;
    }
}
