/*
 * Adds the reply type whose body holds a ReqWorldRaidRanking.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqWorldRaidRanking
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqWorldRaidRanking.Response body;
    }
}
