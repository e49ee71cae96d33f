/*
 * Shapes the server's reply on guild mission progress, payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildTrophy
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildTrophy.Response body;
    }
}
