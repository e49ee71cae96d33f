namespace VIDA;

public partial class FlowNode_ReqAdventureEnd
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventureEnd.Response body;
    }
}
