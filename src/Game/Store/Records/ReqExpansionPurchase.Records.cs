/*
 * Nests the response that lists the expansions, reused as a body by
 * FlowNode_ReqExpansionPurchaseData.
 */
namespace VIDA;

public partial class ReqExpansionPurchase
{
    [Wire]
    public partial class Response
    {
        public Json_ExpansionPurchase[] expansions;
    }
}
