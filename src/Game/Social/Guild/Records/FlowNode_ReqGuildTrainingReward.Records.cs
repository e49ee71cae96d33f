/*
 * Shapes the server's reply on guild training rewards, payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildTrainingReward
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildTrainingReward.Response body;
    }
}
