/*
 * Gives the packed answer its body beside the base response's members.
 */
namespace VIDA;

public partial class FlowNode_ReqGachaOptionSet
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGachaOptionSet.Response body;
    }
}
