/*
 * Types the answer's body as ReqOverWriteParty.Response, beside the base response's fields.
 */
namespace VIDA;

public partial class FlowNode_ReqOverWriteParty
{
    [Wire]
    public partial class MP_OverWritePartyResponse : WebAPI.JSON_BaseResponse
    {
        public ReqOverWriteParty.Response body;
    }
}
