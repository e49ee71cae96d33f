/*
 * Nests the ReqInvalidSkillGet reply under body in the shared response.
 */
namespace VIDA;

public partial class FlowNode_ReqAutoInvalidSkillGet
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqInvalidSkillGet.Response body;
    }
}
