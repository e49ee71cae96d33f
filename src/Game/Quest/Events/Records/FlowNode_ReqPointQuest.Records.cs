/*
 * Wraps ReqPointQuest.Response as the body of this node's web answer.
 */
namespace VIDA;

public partial class FlowNode_ReqPointQuest
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqPointQuest.Response body;
    }
}
