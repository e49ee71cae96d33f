/*
 * Wraps the ReqRuneParamEnhEvo answer body in the WebAPI base response.
 */
namespace VIDA;

public partial class FlowNode_ReqRuneParamEnhEvo
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneParamEnhEvo.Response body;
    }
}
