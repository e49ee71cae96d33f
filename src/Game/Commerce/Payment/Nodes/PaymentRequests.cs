/*
 * Gives each question to the shop server a class of its own, which names the path and the fields
 * of the body. ShopRequest takes these together with the callback for the answer. Fields are
 * written as JSON pieces by Text and KeyValueToString, or by hand where a list is needed. Some
 * requests nest a Response class that describes their answer.
 */
using System.Globalization;
using static VIDA.Network;

namespace VIDA;

public class ReqProductParam(ResponseCallback response) : ShopRequest("product", response);

public class ReqProductBuy(string productID, string receipt, string transactionID, ResponseCallback response)
    : ShopRequest("product/buy", response, Text("productid", productID), Text("receipt", receipt), Text("transactionid", transactionID));

public class ReqIAPBoardTabs(ResponseCallback response) : ShopRequest("iap/tabs", response);

public class ReqIAPBoard(int type, ResponseCallback response) : ShopRequest("iap/board", response, KeyValueToString("type", type));

public class ReqBundleParam(ResponseCallback response) : ShopRequest("bundle", response);

public class ReqUpdateBundle(string bundleId, string? rewardId, ResponseCallback response)
    : ShopRequest("bundle/bonus/exec", response, Text("bundle_id", bundleId), Text("reward_id", rewardId));

public class ReqItemAddBoxPaid(ResponseCallback response) : ShopRequest("item/addboxpaid", response);

public class ReqPlayerInfo(ResponseCallback response) : ShopRequest("player/info", response);

/// <summary>
/// The price is written in the invariant culture, since a decimal comma would break the JSON: 1.5
/// must not become 1,5. The list holds a single target, and is_purchase travels as 1 or 0.
/// </summary>
public class ReqChargeCheck(string productId, double price, bool isPurchase, ResponseCallback response) : ShopRequest("charge/check", response,
    $"\"targets\":[{{{Text("product_id", productId)},\"price\":{price.ToString(CultureInfo.InvariantCulture)}}}]",
    Text("currency", "JPY"), KeyValueToString("is_purchase", isPurchase ? 1 : 0));

public class JSON_ChargeCheckResponse
{
    public int age;
    public string[]? accept_ids, reject_ids;
}

/// <summary>
/// Without a step-up product the second field is left out altogether instead of being sent empty.
/// </summary>
public class ReqProductChargePrepare(string iname, string? stepupProductId, ResponseCallback response) : ShopRequest("charge/prepare", response,
    string.IsNullOrEmpty(stepupProductId) ? [Text("id", iname)] : [Text("id", iname), Text("stepup_product_id", stepupProductId)]);

public class ReqFirstChargeState(ResponseCallback response) : ShopRequest("charge/bonus/state", response);

public class ReqFirstChargeBonus(ResponseCallback response) : ShopRequest("charge/bonus/exec", response);

public class ReqGetPremiumLoginBonus(ResponseCallback response) : ShopRequest("premium/bonus", response);

public partial class ReqExpansionPurchase(ResponseCallback response) : ShopRequest("expansion", response);

/// <summary>
/// Builds one object per offer with the flag given beside it, not the offer's own IsLooked, so a
/// confirmation can send 1 while the offer still counts as unseen. Two offers give two objects
/// parted by a comma, and no offers give an empty list.
/// </summary>
public abstract class HotDealRequest(string verb, IEnumerable<(HotDealInfo Deal, bool Confirmed)> deals, ResponseCallback response)
    : ShopRequest("product/hotdeal/" + verb, response, $"\"hot_deals\":[{string.Join(',', deals.Select(static entry =>
        $"{{{Text("buy_coin_product_id", entry.Deal.ProductIname)},{KeyValueToString("is_confirm", entry.Confirmed ? 1 : 0)}}}"))}]");

public partial class ReqHotDealStart(List<HotDealInfo> deals, ResponseCallback response)
    : HotDealRequest("start", deals.Select(static deal => (deal, deal.IsLooked)), response);

public partial class ReqHotDealConfirm(HotDealInfo deal, ResponseCallback response) : HotDealRequest("confirm", [(deal, true)], response);

public partial class ReqHotDealGenerate(ResponseCallback response) : ShopRequest("product/hotdeal/generate", response, "\"hot_deal_conds\":[]");

/// <summary>
/// The spelling coin_bonuse is part of the path that is sent, here and in the two requests below,
/// so it can't be changed on this side alone.
/// </summary>
public class ReqCoinBuyUseBonusProgress(ResponseCallback response) : ShopRequest("coin_bonuse", response)
{
    public class Response
    {
        public JSON_PlayerCoinBuyUseBonusState[]? bonus_stats;

        /// <summary>Without these, a tier reached since the player was last at home could not be claimed.</summary>
        public JSON_PlayerCoinBuyUseBonusRewardState[]? bonus_rewards;
    }
}

public class ReqCoinBuyUseBonusDetail(string iname, ResponseCallback response) : ShopRequest("coin_bonuse/details", response, Text("iname", iname));

public class ReqCoinBuyUseBonusReward(string iname, int num, ResponseCallback response)
    : ShopRequest("coin_bonuse/reward", response, Text("iname", iname), KeyValueToString("num", num))
{
    public class Response
    {
        public JSON_PlayerCoinBuyUseBonusRewardState[]? bonus_rewards;
    }
}
