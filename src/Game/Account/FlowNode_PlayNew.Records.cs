/*
 * Wraps the player data, which FlowNode_PlayNew takes out of body.
 */
namespace VIDA;

public partial class FlowNode_PlayNew
{
    [Wire]
    public partial class MP_PlayNew : WebAPI.JSON_BaseResponse
    {
        public Json_PlayerDataAll body;
    }
}
