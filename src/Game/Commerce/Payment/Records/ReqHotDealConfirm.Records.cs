/*
 * Holds the hot deals that answer a confirm request.
 */
namespace VIDA;

public partial class ReqHotDealConfirm
{
    public partial class Response
    {
        public Json_HotDealInfo[] hot_deals;
    }
}
