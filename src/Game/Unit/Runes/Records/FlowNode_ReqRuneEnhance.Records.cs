/*
 * Wraps the ReqRuneEnhance answer body in the WebAPI base response.
 */
namespace VIDA;

public partial class FlowNode_ReqRuneEnhance
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneEnhance.Response body;
    }
}
