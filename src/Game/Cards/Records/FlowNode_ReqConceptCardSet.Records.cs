/*
 * Wraps the deck answer for worn cards in the base response envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqConceptCardSet
{
    [Wire]
    public partial class MP_SetConceptCard_OverWriteResponse : WebAPI.JSON_BaseResponse
    {
        public ReqSetConceptCard_OverWrite.Response body;
    }
}
