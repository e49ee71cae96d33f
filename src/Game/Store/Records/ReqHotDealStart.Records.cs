/*
 * Nests the response of the start request, a list of hot deals.
 */
namespace VIDA;

public partial class ReqHotDealStart
{
    [Wire]
    public partial class Response
    {
        public Json_HotDealInfo[] hot_deals;
    }
}
