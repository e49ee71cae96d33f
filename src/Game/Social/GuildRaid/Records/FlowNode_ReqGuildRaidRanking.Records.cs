/*
 * Carries the guild ranking payload inside the shared JSON response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidRanking
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidRanking.Response body;
    }
}
