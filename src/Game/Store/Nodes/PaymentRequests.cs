/*
 * Declares the store's web requests and some of their response shapes. Each request class only
 * passes a path, the callback and named body values to WebAPI; flow nodes create them in Ask. The
 * quoted names are what goes over the wire, so renaming one changes the protocol, while renaming a
 * constructor parameter does not.
 */
using static VIDA.Network;

namespace VIDA;

public class ReqProductParam(ResponseCallback response) : WebAPI("product", response);

public class ReqProductBuy(string productID, string receipt, string transactionID, ResponseCallback response)
    : WebAPI("product/buy", response, ("productid", productID), ("receipt", receipt), ("transactionid", transactionID));

/// <summary>
/// FlowNode_ReqIAPBoardParam reads the answer to choose between the legacy and the merged shop.
/// </summary>
public class ReqIAPBoardTabs(ResponseCallback response) : WebAPI("iap/tabs", response);

/// <summary>
/// FlowNode_ReqIAPBoard passes 0 for all types, or the number of the selected one.
/// </summary>
public class ReqIAPBoard(int type, ResponseCallback response) : WebAPI("iap/board", response, ("type", type));

public class ReqBundleParam(ResponseCallback response) : WebAPI("bundle", response);

/// <summary>
/// A null reward ID is sent as an empty string.
/// </summary>
public class ReqUpdateBundle(string bundleId, string? rewardId, ResponseCallback response)
    : WebAPI("bundle/bonus/exec", response, ("bundle_id", bundleId), ("reward_id", rewardId ?? ""));

public class ReqItemAddBoxPaid(ResponseCallback response) : WebAPI("item/addboxpaid", response);

public class ReqPlayerInfo(ResponseCallback response) : WebAPI("player/info", response);

/// <summary>
/// One product is sent as a list of one, and the currency is fixed, so the price must be in yen. A
/// product "a" at 120 gives one target with product_id "a" and price 120.
/// </summary>
public class ReqChargeCheck(string productId, double price, bool isPurchase, ResponseCallback response) : WebAPI(
    "charge/check", response, ("targets", new[] { new { product_id = productId, price } }), ("currency", "JPY"), ("is_purchase", isPurchase ? 1 : 0));

public class JSON_ChargeCheckResponse
{
    public int age;
    /// <summary>
    /// Either list may be null.
    /// </summary>
    public string[]? accept_ids, reject_ids;
}

/// <summary>
/// An empty step-up ID is turned into null, so both count as no step-up product.
/// </summary>
public class ReqProductChargePrepare(string iname, string? stepupProductId, ResponseCallback response)
    : WebAPI("charge/prepare", response, ("id", iname), ("stepup_product_id", string.IsNullOrEmpty(stepupProductId) ? null : stepupProductId));

public class ReqFirstChargeState(ResponseCallback response) : WebAPI("charge/bonus/state", response);

public class ReqFirstChargeBonus(ResponseCallback response) : WebAPI("charge/bonus/exec", response);

public class ReqGetPremiumLoginBonus(ResponseCallback response) : WebAPI("premium/bonus", response);

public partial class ReqExpansionPurchase(ResponseCallback response) : WebAPI("expansion", response);

/// <summary>
/// The verb completes the path: "start" gives product/hotdeal/start. A start sends each deal with
/// its IsLooked state, a confirm sends one deal with is_confirm 1. Select is lazy, so the deals are
/// read when the body is enumerated, not when the request is built.
/// </summary>
public abstract class HotDealRequest(string verb, IEnumerable<(HotDealInfo Deal, bool Confirmed)> deals, ResponseCallback response) : WebAPI(
    "product/hotdeal/" + verb, response,
    ("hot_deals", deals.Select(static entry => new { buy_coin_product_id = entry.Deal.ProductIname, is_confirm = entry.Confirmed ? 1 : 0 })));

public partial class ReqHotDealStart(List<HotDealInfo> deals, ResponseCallback response)
    : HotDealRequest("start", deals.Select(static deal => (deal, deal.IsLooked)), response);

public partial class ReqHotDealConfirm(HotDealInfo deal, ResponseCallback response) : HotDealRequest("confirm", [(deal, true)], response);

public partial class ReqHotDealGenerate(ResponseCallback response) : WebAPI("product/hotdeal/generate", response, ("hot_deal_conds", Array.Empty<int>()));

public class ReqCoinBuyUseBonusProgress(ResponseCallback response) : WebAPI("coin_bonuse", response)
{
    public class Response
    {
        public JSON_PlayerCoinBuyUseBonusState[]? bonus_stats;

        /// <summary>Without these, a tier reached since the player was last at home could not be claimed.</summary>
        public JSON_PlayerCoinBuyUseBonusRewardState[]? bonus_rewards;
    }
}

public class ReqCoinBuyUseBonusDetail(string iname, ResponseCallback response) : WebAPI("coin_bonuse/details", response, ("iname", iname));

public class ReqCoinBuyUseBonusReward(string iname, int num, ResponseCallback response)
    : WebAPI("coin_bonuse/reward", response, ("iname", iname), ("num", num))
{
    public class Response
    {
        /// <summary>
        /// The same element type as in the progress response, so one reader can handle both.
        /// </summary>
        public JSON_PlayerCoinBuyUseBonusRewardState[]? bonus_rewards;
    }
}
