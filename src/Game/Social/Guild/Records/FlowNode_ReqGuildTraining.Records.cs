/*
 * Shapes the server's reply on guild training, with the payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildTraining
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildTraining.Response body;
    }
}
