/*
 * Shapes the server's reply on claimed guild missions, payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildTrophyReward
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildTrophyReward.Response body;
    }
}
