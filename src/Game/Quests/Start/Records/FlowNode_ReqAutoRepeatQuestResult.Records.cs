/*
 * Adds the typed body of the end request to the common response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqAutoRepeatQuestResult
{
    [Wire]
    public partial class MP_AutoRepeatQuestEndResponse : WebAPI.JSON_BaseResponse
    {
        public ReqAutoRepeatQuestEnd.Response body;
    }
}
