/*
 * Adds the GvG party body to the common base response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGParty
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGParty.Response body;
    }
}
