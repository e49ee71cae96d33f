namespace VIDA;

public partial class FlowNode_ReqGuildRaidReward
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidRankingReward.Response body;
    }
}
