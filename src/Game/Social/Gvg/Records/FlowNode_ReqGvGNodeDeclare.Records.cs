/*
 * Adds the reply type whose body holds a ReqGvGNodeDeclare.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGNodeDeclare
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGNodeDeclare.Response body;
    }
}
