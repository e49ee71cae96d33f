/*
 * Shapes the server's reply on a guild's point quest, payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqPointQuestGuild
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqPointQuestGuild.Response body;
    }
}
