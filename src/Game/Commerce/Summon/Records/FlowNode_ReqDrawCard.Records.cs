/*
 * Adds the status answer's typed body to the base response.
 */
namespace VIDA;

public partial class FlowNode_ReqDrawCard
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqDrawCard.Response body;
    }
}
