namespace VIDA;

public partial class FlowNode_ReqAdventureCancel
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventureCancel.Response body;
    }
}
