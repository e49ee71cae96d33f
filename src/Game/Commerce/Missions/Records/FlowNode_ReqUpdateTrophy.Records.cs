/*
 * Types an answer whose body carries player data, items, units and cards.
 */
namespace VIDA;

public partial class FlowNode_ReqUpdateTrophy
{
    public partial class MP_TrophyPlayerDataAllResponse : WebAPI.JSON_BaseResponse
    {
        public Json_TrophyPlayerDataAll body;
    }
}
