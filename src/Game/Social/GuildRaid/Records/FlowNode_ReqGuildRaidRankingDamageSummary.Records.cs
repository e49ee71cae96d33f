/*
 * Carries the paged damage summary, declared by its request class, inside the shared envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidRankingDamageSummary
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidRankingDamageSummary.Response body;
    }
}
