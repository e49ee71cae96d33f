/*
 * Carries products, coin products, hot deals and step-up progress together in one response.
 */
namespace VIDA;

[Wire]
public partial class JSON_ProductParamResponse
{
    public JSON_ProductParam[] products;
    public JSON_ProductBuyCoinParam[] buycoins;
    public Json_HotDealInfo[] hot_deals;
    public Json_BuyCoinSteps[] buycoinsteps;
}
