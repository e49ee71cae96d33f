/*
 * Adds the custom request's body to the common status members.
 */
namespace VIDA;

public partial class FlowNode_ReqCustomApi
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqCustomApi.Response body;
    }
}
