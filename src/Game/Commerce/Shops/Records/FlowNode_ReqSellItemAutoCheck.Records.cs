/*
 * Wraps the check's answer in a base response for the wire.
 */
namespace VIDA;

public partial class FlowNode_ReqSellItemAutoCheck
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqSellItemAutoCheck.Response body;
    }
}
