/*
 * Carries the payload of the self report request inside the shared envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidReportSelf
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidReportSelf.Response body;
    }
}
