/*
 * Wraps ReqBookmarkBulkFavorite.Response as the body of this node's web answer.
 */
namespace VIDA;

public partial class FlowNode_ReqQuestBookMarkFavorite
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqBookmarkBulkFavorite.Response body;
    }
}
