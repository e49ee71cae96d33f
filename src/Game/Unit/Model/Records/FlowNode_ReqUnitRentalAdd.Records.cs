/*
 * Adds the rental add body to the common base response.
 */
namespace VIDA;

public partial class FlowNode_ReqUnitRentalAdd
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqUnitRentalAdd.Response body;
    }
}
