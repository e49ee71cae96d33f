/*
 * Wraps the answer to a finished expedition, rewards included, for Receive.
 */
namespace VIDA;

public partial class FlowNode_ReqAdventureEnd
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventureEnd.Response body;
    }
}
