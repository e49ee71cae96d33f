/*
 * Adds the rental exec body to the common base response.
 */
namespace VIDA;

public partial class FlowNode_ReqUnitRentalExec
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqUnitRentalExec.Response body;
    }
}
