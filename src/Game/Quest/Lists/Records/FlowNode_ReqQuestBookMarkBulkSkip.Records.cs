/*
 * Wraps ReqBookmarkBulkSkip.Response as the body of this node's web answer.
 */
namespace VIDA;

public partial class FlowNode_ReqQuestBookMarkBulkSkip
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqBookmarkBulkSkip.Response body;
    }
}
