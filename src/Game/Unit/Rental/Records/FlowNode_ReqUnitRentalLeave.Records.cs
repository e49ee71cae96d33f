/*
 * Adds the rental leave body and marks the response with Wire.
 */
namespace VIDA;

public partial class FlowNode_ReqUnitRentalLeave
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqUnitRentalLeave.Response body;
    }
}
