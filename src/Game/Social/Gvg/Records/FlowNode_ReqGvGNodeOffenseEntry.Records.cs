/*
 * Adds the reply type whose body holds a ReqGvGNodeOffenseEntry.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGNodeOffenseEntry
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGNodeOffenseEntry.Response body;
    }
}
