/*
 * Holds the expansions that answer an expansion purchase request.
 */
namespace VIDA;

public partial class ReqExpansionPurchase
{
    public partial class Response
    {
        public Json_ExpansionPurchase[] expansions;
    }
}
