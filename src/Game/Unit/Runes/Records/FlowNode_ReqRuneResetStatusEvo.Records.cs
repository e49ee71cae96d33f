/*
 * Wraps the ReqRuneResetStatusEvo answer body in the WebAPI base response.
 */
namespace VIDA;

public partial class FlowNode_ReqRuneResetStatusEvo
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneResetStatusEvo.Response body;
    }
}
