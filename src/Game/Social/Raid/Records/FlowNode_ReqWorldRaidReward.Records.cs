/*
 * Adds the reply type whose body holds a ReqWorldRaidReward.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqWorldRaidReward
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqWorldRaidReward.Response body;
    }
}
