/*
 * Adds the reply type whose body holds a ReqGvGRankingGroup.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGRankingGroup
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGRankingGroup.Response body;
    }
}
