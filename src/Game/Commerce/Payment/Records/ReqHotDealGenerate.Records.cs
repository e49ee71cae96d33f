/*
 * Holds the hot deals that answer a generate request.
 */
namespace VIDA;

public partial class ReqHotDealGenerate
{
    public partial class Response
    {
        public Json_HotDealInfo[] hot_deals;
    }
}
