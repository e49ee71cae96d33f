/*
 * Carries the answer to a hot deal start as the body of a common response.
 */
namespace VIDA;

public partial class FlowNode_ReqHotDealStart
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqHotDealStart.Response body;
    }
}
