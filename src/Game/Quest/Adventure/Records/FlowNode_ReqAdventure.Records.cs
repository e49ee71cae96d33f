namespace VIDA;

public partial class FlowNode_ReqAdventure
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventure.Response body;
    }
}
