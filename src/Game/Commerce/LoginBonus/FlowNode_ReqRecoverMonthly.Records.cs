/*
 * Gives the packed answer its body beside the base response's members.
 */
namespace VIDA;

public partial class FlowNode_ReqRecoverMonthly
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqMonthlyRecover.Response body;
    }
}
