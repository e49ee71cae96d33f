/*
 * Adds the overwrite body, which FlowNode_ReqOverWriteParty unwraps on success.
 */
namespace VIDA;

public partial class FlowNode_ReqOverWriteParty
{
    public partial class MP_OverWritePartyResponse : WebAPI.JSON_BaseResponse
    {
        public ReqOverWriteParty.Response body;
    }
}
