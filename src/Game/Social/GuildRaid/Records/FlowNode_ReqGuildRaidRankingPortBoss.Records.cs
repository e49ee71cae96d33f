/*
 * Carries the per-boss ranking-port payload inside the shared JSON response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidRankingPortBoss
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidRankingPortBoss.Response body;
    }
}
