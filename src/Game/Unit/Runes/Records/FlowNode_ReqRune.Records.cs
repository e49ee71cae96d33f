/*
 * Wraps the ReqGetRune answer body in the WebAPI base response.
 */
namespace VIDA;

public partial class FlowNode_ReqRune
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGetRune.Response body;
    }
}
