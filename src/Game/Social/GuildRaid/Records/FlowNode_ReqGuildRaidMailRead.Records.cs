/*
 * Carries the mail-read payload inside the shared JSON response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildRaidMailRead
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildRaidMailRead.Response body;
    }
}
