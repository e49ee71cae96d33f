/*
 * Carries the ReqBondMission answer as the body of a base response.
 */
namespace VIDA;

public partial class FlowNode_ReqBondMission
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqBondMission.Response body;
    }
}
