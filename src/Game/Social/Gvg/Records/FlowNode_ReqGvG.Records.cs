/*
 * Adds the reply type whose body holds a ReqGvG.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvG
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvG.Response body;
    }
}
