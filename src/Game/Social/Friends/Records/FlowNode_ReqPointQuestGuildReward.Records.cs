/*
 * Shapes the server's reply on point quest rewards for guilds, payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqPointQuestGuildReward
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqPointQuestGuildReward.Response body;
    }
}
