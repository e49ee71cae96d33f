/*
 * Adds a ReqGuildRaidMail.Response body to the common answer members.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidMail
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidMail.Response body;
    }
}
