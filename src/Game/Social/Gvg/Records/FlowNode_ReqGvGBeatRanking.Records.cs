/*
 * Adds the reply type whose body holds a ReqGvGBeatRanking.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGBeatRanking
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGBeatRanking.Response body;
    }
}
