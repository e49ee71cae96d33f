/*
 * Adds the rental add body and marks the response with Wire.
 */
namespace VIDA;

public partial class FlowNode_ReqUnitRentalAdd
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqUnitRentalAdd.Response body;
    }
}
