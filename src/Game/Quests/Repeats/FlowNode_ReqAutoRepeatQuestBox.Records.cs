namespace VIDA;

public partial class FlowNode_ReqAutoRepeatQuestBox
{
    [Wire]
    public partial class MP_ReqAutoRepeatQuestBoxResponse : WebAPI.JSON_BaseResponse
    {
        public ReqAutoRepeatQuestBox.Response body;
    }
}
