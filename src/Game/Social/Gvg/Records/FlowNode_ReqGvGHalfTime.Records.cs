/*
 * Adds the reply type whose body holds a ReqGvGHalfTime.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGHalfTime
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGHalfTime.Response body;
    }
}
