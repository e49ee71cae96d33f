/*
 * Wraps the answer to a shortened expedition for Receive to unpack.
 */
namespace VIDA;

public partial class FlowNode_ReqAdventureTimeReduce
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventureTimeReduce.Response body;
    }
}
