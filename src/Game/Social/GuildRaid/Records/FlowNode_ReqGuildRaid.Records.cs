/*
 * Adds a ReqGuildRaid.Response body to the common answer members.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaid
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaid.Response body;
    }
}
