namespace VIDA;

public partial class FlowNode_Login
{
    [Wire]
    public partial class MP_PlayerDataAll : WebAPI.JSON_BaseResponse
    {
        public Json_PlayerDataAll body;
    }
}
