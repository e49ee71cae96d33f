/*
 * Wraps the ReqRuneStorageAdd answer body in the WebAPI base response.
 */
namespace VIDA;

public partial class FlowNode_ReqRuneStorageAdd
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneStorageAdd.Response body;
    }
}
