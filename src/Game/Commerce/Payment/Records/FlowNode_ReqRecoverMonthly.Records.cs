/*
 * Carries the answer to a monthly recovery as the body of a common response.
 */
namespace VIDA;

public partial class FlowNode_ReqRecoverMonthly
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqMonthlyRecover.Response body;
    }
}
