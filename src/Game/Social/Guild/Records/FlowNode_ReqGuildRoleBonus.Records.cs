/*
 * Shapes the server's reply on the guild role bonus, payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRoleBonus
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRoleBonus.Response body;
    }
}
