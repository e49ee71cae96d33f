/*
 * Shapes the support ranking reply, whose body is typed by ReqSetSupportRanking.
 */
namespace VIDA;

public partial class FlowNode_ReqSupportRanking
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqSetSupportRanking.Response body;
    }
}
