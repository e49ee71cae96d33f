/*
 * Carries one report directly as the body, with no Response class between.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidReportDetail
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public JSON_GuildRaidReport body;
    }
}
