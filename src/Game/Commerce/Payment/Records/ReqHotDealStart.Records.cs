/*
 * Holds the hot deals that answer a start request.
 */
namespace VIDA;

public partial class ReqHotDealStart
{
    public partial class Response
    {
        public Json_HotDealInfo[] hot_deals;
    }
}
