/*
 * Wraps the history answer, from whose body the logs are taken.
 */
namespace VIDA;

public partial class FlowNode_ReqAdventureHistory
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventureHistory.Response body;
    }
}
