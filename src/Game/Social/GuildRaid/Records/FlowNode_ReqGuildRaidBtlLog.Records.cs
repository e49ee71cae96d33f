/*
 * Adds a ReqGuildRaidBtlLog.Response body to the common answer members.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidBtlLog
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidBtlLog.Response body;
    }
}
