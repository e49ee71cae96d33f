/*
 * Puts the star mission answer inside the common response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqTrophyStarMission
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqTrophyStarMission.Response body;
    }
}
