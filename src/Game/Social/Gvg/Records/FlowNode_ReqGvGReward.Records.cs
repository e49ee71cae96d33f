/*
 * Adds the reply type whose body holds a ReqGvGReward.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGReward
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGReward.Response body;
    }
}
