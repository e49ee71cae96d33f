/*
 * Carries the reward payload, whose type belongs to ReqGuildRaidRankingReward, in the shared
 * envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidReward
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidRankingReward.Response body;
    }
}
