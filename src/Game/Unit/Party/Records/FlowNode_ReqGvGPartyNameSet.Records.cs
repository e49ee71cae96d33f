/*
 * Adds the GvG party name body to the common base response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGPartyNameSet
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGPartyNameSet.Response body;
    }
}
