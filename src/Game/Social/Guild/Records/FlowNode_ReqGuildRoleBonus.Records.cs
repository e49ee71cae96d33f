namespace VIDA;

public partial class FlowNode_ReqGuildRoleBonus
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRoleBonus.Response body;
    }
}
