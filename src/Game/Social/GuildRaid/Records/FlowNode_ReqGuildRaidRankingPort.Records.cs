/*
 * Carries the ranking-port payload inside the shared JSON response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidRankingPort
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidRankingPort.Response body;
    }
}
