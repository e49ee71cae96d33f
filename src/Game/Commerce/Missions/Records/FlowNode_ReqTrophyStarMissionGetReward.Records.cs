/*
 * Puts the answer to a star reward claim inside the common envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqTrophyStarMissionGetReward
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqTrophyStarMissionGetReward.Response body;
    }
}
