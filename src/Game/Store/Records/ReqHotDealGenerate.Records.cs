/*
 * Nests the response of the generate request, a list of hot deals.
 */
namespace VIDA;

public partial class ReqHotDealGenerate
{
    [Wire]
    public partial class Response
    {
        public Json_HotDealInfo[] hot_deals;
    }
}
