/*
 * Carries the generated hot deals as the body of a common response.
 */
namespace VIDA;

public partial class FlowNode_ReqHotDealGenerate
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqHotDealGenerate.Response body;
    }
}
