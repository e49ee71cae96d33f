/*
 * Puts the trophy reward answer inside the common response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqTrophyReward
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqTrophyReward.Response body;
    }
}
