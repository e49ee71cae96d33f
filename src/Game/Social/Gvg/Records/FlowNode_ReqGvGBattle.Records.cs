namespace VIDA;

public partial class FlowNode_ReqGvGBattle
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGBattle.Response body;
    }
}
