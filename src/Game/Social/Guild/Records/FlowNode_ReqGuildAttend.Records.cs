/*
 * Shapes the server's reply on guild attendance, with the payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildAttend
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildAttend.Response body;
    }
}
