/*
 * Wraps the book answer; the node takes only its body.
 */
namespace VIDA;

public partial class FlowNode_ReqAdventureBook
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventureBook.Response body;
    }
}
