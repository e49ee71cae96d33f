/*
 * Adds the reply type whose body holds a ReqGvGDefenseRanking.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGDefenseRanking
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGDefenseRanking.Response body;
    }
}
