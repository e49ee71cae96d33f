/*
 * Adds the reply type whose body holds a ReqWorldRaidBoss.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqWorldRaidBoss
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqWorldRaidBoss.Response body;
    }
}
