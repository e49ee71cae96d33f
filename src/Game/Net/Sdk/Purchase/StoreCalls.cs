/*
 * Builds the payloads and paths of the store requests and reads their answers. The Orvacct
 * requests return Credited and choose between two path prefixes where bundles are told apart. The
 * PAS requests derive from ServiceRequest, which sets the path and the host; those of WindowsStore
 * and DMMGamesStore that fulfill share the Fulfillment response. For DMMGamesStore, a payment id
 * comes from Purchase or PurchaseList and is what PurchaseUpdate, Consume and Fulfillment take.
 */
using Vrn.DOM.Json;
using Vrn.Network;

// The requests by which each store's receipts are checked. Those under "PAS" go to the payment service, which may be another host.
namespace Vrn.Purchase.API
{
    /// <summary>A purchase on a receipt that several share.</summary>
    public sealed record PurchaseData_t(string? Currency, float Price, string Id)
    {
        /// <summary>
        /// The caller names the id's key because servers differ: a purchase with id "T1" gives
        /// transaction_id = "T1" for AppStore and pay_info_no = "T1" for AUMarket. The name must
        /// not be "currency" or "price", or the id would overwrite that entry.
        /// </summary>
        public Dictionary<string, object?> GetPayload(string idName) => new() { ["currency"] = Currency, ["price"] = Price, [idName] = Id };
    }

    public sealed class Fulfillment : GenericResponse<Fulfillment>
    {
        /// <summary>
        /// The balances are read from the root of the answer and passed 0 as their fallback. They
        /// are totals of the player, apart from the coins listed with each order.
        /// </summary>
        public Fulfillment(WebInternalResponse response) => Result = Parse(response, static root => new VIDA.FulfillmentResult
        {
            CurrentFreeCoin = root.GetValueByPointer("/current_free_coin", 0), CurrentPaidCoin = root.GetValueByPointer("/current_paid_coin", 0),
            CurrentCommonCoin = root.GetValueByPointer("/current_common_coin", 0),
            SucceededTransactions = Orders(root["succeeded_orders"]), DuplicatedTransactions = Orders(root["duplicated_orders"]),
        });

        public VIDA.FulfillmentResult Result { get; }

        /// <summary>
        /// Coins have a fallback of 0, but the ids are cast without one, since an order is of no
        /// use to the caller without them.
        /// </summary>
        private static VIDA.FulfillmentResult.OrderInfo[] Orders(Value list) => [.. Each(list).Select(static order => new VIDA.FulfillmentResult.OrderInfo
        {
            FreeCoin = order.GetValueByPointer("/free_coin", 0), PaidCoin = order.GetValueByPointer("/paid_coin", 0),
            ProductId = (string)order["product_id"], TransactionId = (string)order["order_id"],
        })];
    }
}

namespace Vrn.Purchase.API.Orvacct.GooglePlay
{
    /// <summary>
    /// The signature covers the exact text of receiptData, so it must be passed on as the store
    /// gave it; parsing and writing it anew could make the check fail.
    /// </summary>
    public sealed class Verify(string? currency, float price, string signature, string receiptData, bool isBundle) : GenericRequest<Verify, Credited>(
        "POST", (isBundle ? BundlePrefix : Prefix) + "/v2/android/verify",
        new() { ["currency"] = currency, ["price"] = price, ["signature"] = signature, ["signed_data"] = receiptData });
}

namespace Vrn.Purchase.API.Orvacct.AppStore
{
    /// <summary>
    /// The receipt is sent once, beside a list that tells the price and transaction id of each
    /// purchase on it.
    /// </summary>
    public sealed class Verify(List<PurchaseData_t> receipts, string receiptData, bool isBundle) : GenericRequest<Verify, Credited>(
        "POST", (isBundle ? BundlePrefix : Prefix) + "/v2/ios/verify",
        new() { ["receipts"] = receipts.ConvertAll(static paid => paid.GetPayload("transaction_id")), ["receipt_data"] = receiptData });
}

namespace Vrn.Purchase.API.Orvacct.AmazonAppStore
{
    /// <summary>
    /// Here receiptId is the purchase's own id, and userId comes from the report's meta data, not
    /// from the purchase.
    /// </summary>
    public sealed class Verify(string userId, string? currency, float price, string receiptId, bool isBundle) : GenericRequest<Verify, Credited>(
        "POST", (isBundle ? BundlePrefix : Prefix) + "/amazon/verify",
        new() { ["user"] = userId, ["currency"] = currency, ["price"] = price, ["receipt"] = receiptId });
}

namespace Vrn.Purchase.API.Orvacct.AUMarket
{
    /// <summary>
    /// Knows no bundle address: purchases of bundles go to the same path as others. Signature comes
    /// before receipt data, and as both are strings a wrong order would go unnoticed by the
    /// compiler.
    /// </summary>
    public sealed class Verify(string signature, string receiptData, List<PurchaseData_t> purchaseDataList) : GenericRequest<Verify, Credited>(
        "POST", Prefix + "/aumarket/verify", new()
        {
            ["receipts"] = purchaseDataList.ConvertAll(static paid => paid.GetPayload("pay_info_no")), ["signature"] = signature, ["receipt"] = receiptData,
        });
}

namespace Vrn.Purchase.API.PAS
{
    public abstract class ServiceRequest<TRequest, TResponse>(string path, Dictionary<string, object?> parameters)
        : GenericRequest<TRequest, TResponse>("POST", $"/pas/{path}", parameters)
        where TRequest : ServiceRequest<TRequest, TResponse> where TResponse : class
    {
        /// <summary>
        /// Static because derived requests use it in the arguments to their base constructor, where
        /// no instance member can be reached. It is read whenever a request is made, so the
        /// configuration must be there by then.
        /// </summary>
        protected static string App => SDK.Configuration.AppName;

        /// <summary>Where no service of its own is named, the game's server does its work.</summary>
        public override string GetHost() => SDK.Configuration.Env?.CorebeaconUrl is { Length: > 0 } service ? service : base.GetHost();
    }
}

namespace Vrn.Purchase.API.PAS.WindowsStore
{
    /// <summary>
    /// Unlike the shared record, each purchase brings a receipt of its own, so GetPayload needs no
    /// name for the id and the request has no common receipt.
    /// </summary>
    public sealed record PurchaseData_t(string? Currency, float Price, string ReceiptXml, string TransactionId) : IRequestObject
    {
        public Dictionary<string, object?> GetPayload() =>
            new() { ["currency"] = Currency, ["price"] = Price, ["receipt_xml"] = ReceiptXml, ["transaction_id"] = TransactionId };
    }

    /// <summary>
    /// A null deviceId is still sent, as a device_id entry with a null value.
    /// </summary>
    public sealed class Fulfillment(string? deviceId, PurchaseData_t[] purchaseDataList) : ServiceRequest<Fulfillment, API.Fulfillment>(
        $"windowsstore/{App}/fulfill", new()
        {
            ["receipts"] = System.Array.ConvertAll(purchaseDataList, static paid => paid.GetPayload()), ["platform"] = "windowsstore", ["version"] = "v1", ["device_id"] = deviceId,
        });
}

namespace Vrn.Purchase.API.PAS.DMMGamesStore
{
    /// <summary>Each of these tells who plays, as the launcher told the game.</summary>
    public abstract class PlayerRequest<TRequest, TResponse>(string path, Dictionary<string, object?> more) : ServiceRequest<TRequest, TResponse>(
        $"dmmgamesstore/{App}/{path}", new([new("dmm_viewer_id", Platform.DMMGamesStore.ViewerID), new("dmm_onetime_token", Platform.DMMGamesStore.OnetimeToken), .. more]))
        where TRequest : PlayerRequest<TRequest, TResponse> where TResponse : class;

    /// <summary>A refusal says why in its error code.</summary>
    public sealed class Purchase(string productId) : PlayerRequest<Purchase, Purchase.Response>("purchase", new() { ["product_id"] = productId })
    {
        public sealed class Response(WebInternalResponse response) : GenericResponse<Response>
        {
            /// <summary>
            /// Read while the response is constructed. Keep this id: the later steps name the
            /// payment by it, not by the product.
            /// </summary>
            public string PaymentId { get; } = Parse(response, static root => (string)root["dmm_payment_id"]);
        }
    }

    public sealed record PurchaseInfo_t(string PaymentId, string ProductId);

    /// <summary>All payments that were not consumed.</summary>
    public sealed class PurchaseList() : PlayerRequest<PurchaseList, PurchaseList.Response>("purchase/list", [])
    {
        public sealed class Response(WebInternalResponse response) : GenericResponse<Response>
        {
            /// <summary>
            /// ToArray belongs inside the parse function: it makes the lazy query run there, so
            /// that a malformed entry fails during Parse and not at some later reader.
            /// </summary>
            public PurchaseInfo_t[] Infos { get; } = Parse(response, static root => Each(root["purchase_infos"])
                .Select(static info => new PurchaseInfo_t((string)info["dmm_payment_id"], (string)info["product_id"])).ToArray());
        }
    }

    /// <summary>
    /// Status stays plain text, so a word without a constant in PurchaseUpdate is still read and
    /// left to the caller.
    /// </summary>
    public sealed record Status_t(string PaymentId, string Status);

    /// <summary>
    /// Asks about several payments in one call. Each status comes with its payment id; match by
    /// that id, as nothing here checks that the answers keep the order of the question.
    /// </summary>
    public sealed class PurchaseUpdate(string[] paymentIds)
        : PlayerRequest<PurchaseUpdate, PurchaseUpdate.Response>("purchase/update", new() { ["dmm_payment_ids"] = paymentIds })
    {
        public const string Ok = "ok", Waiting = "waiting";

        public sealed class Response(WebInternalResponse response) : GenericResponse<Response>
        {
            public Status_t[] Results { get; } = Parse(response, static root => Each(root["statuses"])
                .Select(static state => new Status_t((string)state["dmm_payment_id"], (string)state["status"])).ToArray());
        }
    }

    public sealed class Consume(string paymentId) : PlayerRequest<Consume, Consume.Response>("purchase/consume", new() { ["dmm_payment_id"] = paymentId })
    {
        public sealed class Response(WebInternalResponse response) : GenericResponse<Response>
        {
            /// <summary>
            /// Taken from the HTTP status code alone; the body is not parsed, so success has to be
            /// judged by this number.
            /// </summary>
            public int Status { get; } = response.StatusCode;
        }
    }

    /// <summary>
    /// Derives from ServiceRequest and not from the player's request, because viewer id and token
    /// belong inside each receipt here. Two payment ids give two receipts that differ only in
    /// dmm_payment_id.
    /// </summary>
    public sealed class Fulfillment(string? deviceId, string[] paymentIds) : ServiceRequest<Fulfillment, API.Fulfillment>($"dmmgamesstore/{App}/fulfill", new()
    {
        ["receipts"] = System.Array.ConvertAll(paymentIds, static id => new Dictionary<string, object?>
        {
            ["dmm_payment_id"] = id, ["dmm_viewer_id"] = Platform.DMMGamesStore.ViewerID, ["dmm_onetime_token"] = Platform.DMMGamesStore.OnetimeToken,
        }),
        ["platform"] = "dmmgamesstore", ["version"] = "v1", ["device_id"] = deviceId,
    });
}
