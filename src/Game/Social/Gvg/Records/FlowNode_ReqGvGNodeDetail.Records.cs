/*
 * Adds the reply type whose body holds a ReqGvGNodeDetail.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGNodeDetail
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGNodeDetail.Response body;
    }
}
