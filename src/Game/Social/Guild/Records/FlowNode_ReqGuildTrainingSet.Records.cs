/*
 * Shapes the server's reply on setting guild training, payload under body.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildTrainingSet
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildTrainingSet.Response body;
    }
}
