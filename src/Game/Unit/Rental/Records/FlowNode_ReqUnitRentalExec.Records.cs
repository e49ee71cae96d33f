/*
 * Adds the rental exec body and marks the response with Wire.
 */
namespace VIDA;

public partial class FlowNode_ReqUnitRentalExec
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqUnitRentalExec.Response body;
    }
}
