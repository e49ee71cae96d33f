/*
 * Adds the reply type whose body holds a ReqWorldRaid.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqWorldRaid
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqWorldRaid.Response body;
    }
}
