/*
 * Envelope for a challenge claim; its body is player data.
 */
namespace VIDA;

public partial class FlowNode_ReqUpdateBingo
{
    [Wire]
    public partial class MP_UpdateBingoResponse : WebAPI.JSON_BaseResponse
    {
        public Json_PlayerDataAll body;
    }
}
