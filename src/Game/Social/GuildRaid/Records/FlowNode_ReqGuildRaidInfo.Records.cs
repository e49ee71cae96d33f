/*
 * Adds a ReqGuildRaidInfo.Response body to the common answer members.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidInfo
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidInfo.Response body;
    }
}
