/*
 * Adds the reply type whose body holds a ReqGvGNodeDefenseEntry.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGNodeDefenseEntry
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGNodeDefenseEntry.Response body;
    }
}
