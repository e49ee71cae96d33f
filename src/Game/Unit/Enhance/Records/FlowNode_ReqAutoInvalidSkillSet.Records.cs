/*
 * Nests the ReqInvalidSkillSet reply under body in the shared response.
 */
namespace VIDA;

public partial class FlowNode_ReqAutoInvalidSkillSet
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqInvalidSkillSet.Response body;
    }
}
