/*
 * Shapes the server's reply on guild rankings, with the payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRanking
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRanking.Response body;
    }
}
