/*
 * Adds the typed body of the item priority request to the common response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqAutoRepeatQuestSetApItemPriority
{
    [Wire]
    public partial class MP_ReqAutoRepeatQuestSetApItemPriority : WebAPI.JSON_BaseResponse
    {
        public ReqAutoRepeatQuestSetApItemPriority.Response body;
    }
}
