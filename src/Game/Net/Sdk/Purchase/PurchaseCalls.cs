/*
 * Speaks to the payment service and turns its answers into plain values. A call fixes its method,
 * path and parameters when it is built, and Ask sends it and hands the callback either the parsed
 * answer or null. On the way InquireResult looks into the JSON, because a refusal may arrive with
 * status 200. The response classes read the document through Parse, and PurchaseHandler and the
 * store flows work with the values they expose.
 */
using System.Globalization;
using Vrn.DOM.Json;
using Vrn.Network;
using Vrn.Network.Encoding;

namespace Vrn.Purchase.API;

/// <summary>Base of the calls to the payment service, whose refusals come with a good status.</summary>
public abstract class GenericRequest<TRequest, TResponse>(string method, string path, Dictionary<string, object?>? parameters = null)
    : Request<TRequest, TResponse> where TRequest : GenericRequest<TRequest, TResponse> where TResponse : class
{
    /// <summary>
    /// Empty while no environment is configured; the path is then built without a prefix. Calls
    /// read it when they are constructed, so a later change of the environment doesn't reach a call
    /// that already exists.
    /// </summary>
    protected static string Prefix => SDK.Configuration.Env?.PurchaseApiPrefix ?? "";
    protected static string BundlePrefix => SDK.Configuration.Env?.BundlePurchaseApiPrefix ?? "";

    public override string GetMethod() => method;
    public override string GetPath() => path;
    public override Dictionary<string, object?> GetParameters() => parameters ?? [];

    /// <summary>Sends it. A refusal is answered with nothing.</summary>
    public void Ask(Action<TResponse?> then) =>
        ToWebTask(PurchaseHandler.TASK_ATTRIBUTES).OnResponse((VoidCallbackWithError<TResponse>)((response, error) => then(error == null ? response : null)));

    /// <summary>
    /// Looks only into JSON answers with status 200; for others the given result stands. A body
    /// with "stat": 3 becomes MustErrorHandle although the status was good, so Ask's callback gets
    /// null instead of a response made from a refusal.
    /// </summary>
    public override WebTaskResult InquireResult(WebTaskResult result, WebInternalResponse response)
    {
        if (response is not { StatusCode: 200, ContentType: ContentType.ApplicationJson or ContentType.ApplicationOctetStream_Json_AES }) return result;
        using var document = Document.Parse(response.Payload ?? []);
        // Both fields are optional: a missing one counts as false or 0, so an answer with neither
        // is taken as a success.
        return document.Root.GetValueByPointer("/is_error", false) || document.Root.GetValueByPointer("/stat", 0) != 0 ? WebTaskResult.MustErrorHandle : result;
    }

    protected override EncryptionHelper.KeyType KeyOf(string name) => EncryptionHelper.KeyTypeOf(name);
}

public abstract class GenericResponse<T> : Response<T>
{
    /// <summary>Reads from the answer's body, or from its root if it comes without an envelope.</summary>
    protected static R Parse<R>(WebInternalResponse response, Func<Value, R> read)
    {
        // The document is disposed when Parse returns, so the read function must have copied all
        // it needs into strings, numbers or arrays by then. That is why callers end their
        // sequences with ToArray, ToDictionary, Max or a collection expression.
        using var document = Document.Parse(response.Payload ?? []);
        return read(document.Root.GetObject().TryGetValue("body", out Value body) ? body : document.Root);
    }

    /// <summary>
    /// Lazy: elements are fetched only while the sequence is being walked, so it has to be used up
    /// inside the read function given to Parse.
    /// </summary>
    protected static IEnumerable<Value> Each(Value list) => Enumerable.Range(0, list.GetArray().Length).Select(i => list[i]);
}

public sealed class ProductList() : GenericRequest<ProductList, ProductList.Response>("GET", $"/api{Prefix}/{Auth.Device.Platform}/products")
{
    /// <summary>For stores that leave telling of products to the game's server. The first list lets the store begin.</summary>
    public static void AskFor(PurchaseHandler handler, string[] productIds, Action begin) => new ProductList().Ask(list =>
    {
        // The server lists all it has, and only the asked-for ids are passed on: of A, B and C
        // with A and C asked for, A and C remain. A failure before the start is reported as a
        // failed init, which makes the handler repeat Init; after it, as a failed list, which
        // repeats the update.
        if (list != null) handler.OnProductResult(ResultCode.Succeeded, System.Array.FindAll(list.Products, known => productIds.Contains(known.ID)));
        else if (handler.initialized) handler.OnProductResult(ResultCode.Failed, null);
        else handler.OnInitResult(ResultCode.Failed);
        // Comes after OnProductResult, so that the handler already holds the list when the store's
        // start is announced to listeners that read it.
        if (list != null && !handler.initialized) begin();
    });

    public sealed class Response : GenericResponse<Response>
    {
        /// <summary>
        /// Presents has entries only for rows whose "present" isn't empty, so a lookup that fails
        /// means no present. Product ids with a present must be unique, as ToDictionary throws on a
        /// repeated key. A missing balance reads as 0.
        /// </summary>
        public Response(WebInternalResponse response) => (Products, Presents, Balance, Best) = Parse(response, static root => (
            Each(root["products"]).Select(static row => new ProductInfo((string)row["product_id"], (string)row["name"], (string)row["description"],
                (string)row["localized_price"], (string)row["currency"], (float)row["price"])).ToArray(),
            Each(root["products"]).Where(static row => (string)row["present"] != "").ToDictionary(static row => (string)row["product_id"], static row => (string)row["present"]),
            root.GetValueByPointer("/balance", 0),
            Each(root["best"]).Select(static id => (string)id).ToArray()));

        public ProductInfo[] Products { get; }

        /// <summary>What the store sends to the buyers of some products.</summary>
        public Dictionary<string, string> Presents { get; }

        /// <summary>The play money that is left this month.</summary>
        public int Balance { get; }

        /// <summary>The products on which it is best spent.</summary>
        public string[] Best { get; }
    }
}

public sealed class ChargeAge(int year, int month, int day)
    : GenericRequest<ChargeAge, ChargeAge.Response>("POST", Prefix + "/age", new() { ["birth_day"] = day, ["birth_year"] = year, ["birth_month"] = month })
{
    public sealed class Response(WebInternalResponse response) : GenericResponse<Response>
    {
        public int Age { get; } = Parse(response, static root => (int)root["age"]);
    }
}

/// <summary>
/// Repeats the price parameter for each product: 1.5 and 3 in USD give
/// "?currency=USD&amp;price=1.5&amp;price=3". The invariant culture keeps the decimal point on
/// devices whose language writes a comma.
/// </summary>
public sealed class ChargeV2Limit(List<float> prices, string currency) : GenericRequest<ChargeV2Limit, ChargeV2Limit.Response>(
    "GET", $"{Prefix}/v2/limit?currency={currency}{string.Concat(prices.Select(static price => "&price=" + price.ToString(CultureInfo.InvariantCulture)))}")
{
    public sealed class Response : GenericResponse<Response>
    {
        private const int OfAge = 20;

        public Response(WebInternalResponse response)
        {
            Age = Parse(response, static root => (int)root["age"]);
            // Needs Age, which is why that is read first. From 20 years on CreditLimit stays 0 and
            // means nothing, so look at HasCreditLimit before using it.
            if (!HasCreditLimit) return;
            // The highest accepted price is the limit. DefaultIfEmpty makes it 0 when none is
            // accepted, where Max alone would throw on an empty list.
            float most = Parse(response, static root => Each(root["accept_prices"]).Select(static price => (float)price).DefaultIfEmpty().Max());
            // Rounds up to a hundredth. A float 9.99 is really about 9.98999977; times 100 and
            // rounded up it is 999, which gives 9.99 again.
            CreditLimit = (float)(Math.Ceiling(most * 100.0) / 100.0);
        }

        public int Age { get; }
        public bool HasCreditLimit => Age < OfAge;
        public float CreditLimit { get; }
    }
}

/// <summary>The purses after a receipt was credited, and which of several purchases that was for.</summary>
public sealed class Credited : GenericResponse<Credited>
{
    /// <summary>
    /// Purses missing from the answer read as 0. The ids are gathered under whichever of the two
    /// names the answer has, and under both if it has both; with neither, the array is empty.
    /// </summary>
    public Credited(WebInternalResponse response)
    {
        (CurrentFreeCoin, CurrentPaidCoin, CurrentCommonCoin) = Parse(response, static root => (
            root.GetValueByPointer("/current_free_coin", 0), root.GetValueByPointer("/current_paid_coin", 0), root.GetValueByPointer("/current_common_coin", 0)));
        (SuccessTransactionIds, DuplicatedTransactionIds) = Parse(response, static root => (
            Ids(root, "success_transaction_ids", "success_pay_info_no"), Ids(root, "duplicate_transaction_ids", "duplicate_pay_info_nos")));
    }

    public string[] SuccessTransactionIds { get; }

    /// <summary>Those that had been credited before.</summary>
    public string[] DuplicatedTransactionIds { get; }

    public int CurrentFreeCoin { get; }
    public int CurrentPaidCoin { get; }
    public int CurrentCommonCoin { get; }

    // Each store has its own word for them.
    private static string[] Ids(Value root, params string[] names) =>
        [.. names.Where(name => root.GetObject().TryGetValue(name, out Value _)).SelectMany(name => Each(root[name])).Select(static id => (string)id)];
}

/// <summary>Claims a bundle that costs nothing, past the store.</summary>
public sealed class FreeBundleVerify(string receipt, string productId)
    : GenericRequest<FreeBundleVerify, Credited>("POST", BundlePrefix + "/free", new() { ["receipt"] = receipt, ["product_id"] = productId });
