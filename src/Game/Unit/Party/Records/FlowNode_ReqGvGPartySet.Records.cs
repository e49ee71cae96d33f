/*
 * Adds the body of a GvG party set to the base response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGPartySet
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGPartySet.Response body;
    }
}
