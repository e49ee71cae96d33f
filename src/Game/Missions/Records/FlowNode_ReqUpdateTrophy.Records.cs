/*
 * Envelope for the answer that FlowNode_ReqUpdateTrophy.Take receives.
 */
namespace VIDA;

public partial class FlowNode_ReqUpdateTrophy
{
    [Wire]
    public partial class MP_TrophyPlayerDataAllResponse : WebAPI.JSON_BaseResponse
    {
        public Json_TrophyPlayerDataAll body;
    }
}
