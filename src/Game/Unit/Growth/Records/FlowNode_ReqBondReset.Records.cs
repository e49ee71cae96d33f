/*
 * Carries the ReqBondRest answer as the body of a base response.
 */
namespace VIDA;

public partial class FlowNode_ReqBondReset
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqBondRest.Response body;
    }
}
