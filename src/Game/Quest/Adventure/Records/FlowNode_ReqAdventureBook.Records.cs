namespace VIDA;

public partial class FlowNode_ReqAdventureBook
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventureBook.Response body;
    }
}
