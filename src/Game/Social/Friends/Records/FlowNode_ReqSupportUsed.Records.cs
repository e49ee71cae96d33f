/*
 * Shapes the reply on used supports, whose body is typed by ReqSetSupportUsed.
 */
namespace VIDA;

public partial class FlowNode_ReqSupportUsed
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqSetSupportUsed.Response body;
    }
}
