namespace VIDA;

public partial class FlowNode_ReqAutoInvalidSkillSet
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqInvalidSkillSet.Response body;
    }
}
