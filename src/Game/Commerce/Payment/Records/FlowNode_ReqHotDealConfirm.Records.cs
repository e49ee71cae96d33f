/*
 * Carries the hot deal confirmation as the body of a common response.
 */
namespace VIDA;

public partial class FlowNode_ReqHotDealConfirm
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqHotDealConfirm.Response body;
    }
}
