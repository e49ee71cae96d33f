/*
 * Wraps the answer's body in the common response type for reading.
 */
namespace VIDA;

public partial class FlowNode_ReqAutoRepeatQuestBoxAdd
{
    public partial class MP_ReqAutoRepeatQuestBoxAddResponse : WebAPI.JSON_BaseResponse
    {
        public ReqAutoRepeatQuestBoxAdd.Response body;
    }
}
