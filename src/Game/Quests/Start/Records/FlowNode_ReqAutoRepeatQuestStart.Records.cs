/*
 * Adds the typed body of the start request to the common response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqAutoRepeatQuestStart
{
    [Wire]
    public partial class MP_AutoRepeatQuestStartResponse : WebAPI.JSON_BaseResponse
    {
        public ReqAutoRepeatQuestStart.Response body;
    }
}
