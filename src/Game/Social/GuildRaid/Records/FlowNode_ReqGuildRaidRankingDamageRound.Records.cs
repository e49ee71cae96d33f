/*
 * Carries the payload for one damage-ranking round inside the shared response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidRankingDamageRound
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidRankingDamageRound.Response body;
    }
}
