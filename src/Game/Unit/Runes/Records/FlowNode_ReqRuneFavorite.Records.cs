/*
 * Wraps the ReqRuneFavorite answer body in the WebAPI base response.
 */
namespace VIDA;

public partial class FlowNode_ReqRuneFavorite
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneFavorite.Response body;
    }
}
