/*
 * Shapes the server's reply on rankings of guild members, payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRankingMembers
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRankingMembers.Response body;
    }
}
