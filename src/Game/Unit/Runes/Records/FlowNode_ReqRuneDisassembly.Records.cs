/*
 * Wraps the ReqRuneDisassembly answer body in the WebAPI base response.
 */
namespace VIDA;

public partial class FlowNode_ReqRuneDisassembly
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneDisassembly.Response body;
    }
}
