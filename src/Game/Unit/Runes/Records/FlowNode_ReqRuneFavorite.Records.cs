namespace VIDA;

public partial class FlowNode_ReqRuneFavorite
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneFavorite.Response body;
    }
}
