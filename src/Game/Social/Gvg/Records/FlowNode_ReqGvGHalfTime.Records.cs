namespace VIDA;

public partial class FlowNode_ReqGvGHalfTime
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGHalfTime.Response body;
    }
}
