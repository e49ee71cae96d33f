/*
 * Wraps the ReqRuneResetParamBase answer body in the WebAPI base response.
 */
namespace VIDA;

public partial class FlowNode_ReqRuneResetParamBase
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneResetParamBase.Response body;
    }
}
