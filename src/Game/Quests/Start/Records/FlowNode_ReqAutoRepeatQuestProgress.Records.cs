/*
 * Adds the typed body of the progress request to the common response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqAutoRepeatQuestProgress
{
    [Wire]
    public partial class MP_AutoRepeatQuestProgressResponse : WebAPI.JSON_BaseResponse
    {
        public ReqAutoRepeatQuestProgress.Response body;
    }
}
