/*
 * Wraps the ranking reward answer, whose body OnSuccess applies.
 */
namespace VIDA;

public partial class FlowNode_ReqDuelRankingReward
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqDuelRankingReward.Response body;
    }
}
