/*
 * Wraps the expedition overview's answer, whose body FlowNode_ReqAdventure applies.
 */
namespace VIDA;

public partial class FlowNode_ReqAdventure
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventure.Response body;
    }
}
