/*
 * Nests the response of the confirm request, a list of hot deals.
 */
namespace VIDA;

public partial class ReqHotDealConfirm
{
    [Wire]
    public partial class Response
    {
        public Json_HotDealInfo[] hot_deals;
    }
}
