/*
 * Wraps the answer to a cancelled expedition for Receive to unpack.
 */
namespace VIDA;

public partial class FlowNode_ReqAdventureCancel
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventureCancel.Response body;
    }
}
