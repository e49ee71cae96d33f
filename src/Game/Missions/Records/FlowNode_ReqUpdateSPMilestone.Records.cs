/*
 * Envelope for a season pass milestone claim, paid like a mission.
 */
namespace VIDA;

public partial class FlowNode_ReqUpdateSPMilestone
{
    [Wire]
    public partial class MP_TrophyPlayerDataAllResponse : WebAPI.JSON_BaseResponse
    {
        public Json_TrophyPlayerDataAll body;
    }
}
