/*
 * Wraps the ReqRuneEvo answer body in the WebAPI base response.
 */
namespace VIDA;

public partial class FlowNode_ReqRuneEvo
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneEvo.Response body;
    }
}
