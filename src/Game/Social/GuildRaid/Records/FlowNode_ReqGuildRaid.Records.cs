namespace VIDA;

public partial class FlowNode_ReqGuildRaid
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaid.Response body;
    }
}
