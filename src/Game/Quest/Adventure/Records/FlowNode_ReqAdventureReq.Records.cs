/*
 * Wraps the answer to a started expedition for Receive to unpack.
 */
namespace VIDA;

public partial class FlowNode_ReqAdventureReq
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventureReq.Response body;
    }
}
