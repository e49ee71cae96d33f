namespace VIDA;

public partial class FlowNode_ReqGuildRaidRankingPortBoss
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidRankingPortBoss.Response body;
    }
}
