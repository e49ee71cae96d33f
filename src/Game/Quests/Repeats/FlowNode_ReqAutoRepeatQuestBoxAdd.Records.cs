namespace VIDA;

public partial class FlowNode_ReqAutoRepeatQuestBoxAdd
{
    [Wire]
    public partial class MP_ReqAutoRepeatQuestBoxAddResponse : WebAPI.JSON_BaseResponse
    {
        public ReqAutoRepeatQuestBoxAdd.Response body;
    }
}
