/*
 * Carries the ReqBondMissionReceive answer as the body of a base response.
 */
namespace VIDA;

public partial class FlowNode_ReqBondMissionReceive
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqBondMissionReceive.Response body;
    }
}
