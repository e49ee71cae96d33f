/*
 * Wraps the top page answer, whose body Apply spreads out.
 */
namespace VIDA;

public partial class FlowNode_ReqDuelTop
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqDuelTop.Response body;
    }
}
