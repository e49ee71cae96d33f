/*
 * Nests the response envelope whose body is the list of expansions from ReqExpansionPurchase.
 */
namespace VIDA;

public partial class FlowNode_ReqExpansionPurchaseData
{
    [Wire]
    public partial class MP_ReqExpansionPurchaseResponse : WebAPI.JSON_BaseResponse
    {
        public ReqExpansionPurchase.Response body;
    }
}
