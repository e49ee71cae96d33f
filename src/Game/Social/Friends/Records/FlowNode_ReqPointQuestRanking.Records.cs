/*
 * Shapes the server's reply on the point quest ranking, payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqPointQuestRanking
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqPointQuestRanking.Response body;
    }
}
