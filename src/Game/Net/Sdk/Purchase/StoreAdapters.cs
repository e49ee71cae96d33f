/*
 * Turns each store's report of purchases into server checks and hands the outcome to
 * OnFulfillmentResponse, where null stands for a refused or missing answer. FlowWithPaybridge
 * calls for the check through CreateFulfillmentTask. CheckedSingly sends a request per purchase
 * and waits for them all, CheckedTogether sends one for the whole report, and WindowsStore gets a
 * finished result from the payment service. The concrete stores mainly choose which fields of the
 * report go into the request.
 */
using Vrn.Purchase.API;

namespace Vrn.Purchase.Platform;

/// <summary>For stores whose purchases are checked one by one. One refusal leaves them all with the store.</summary>
public abstract class CheckedSingly(PurchaseHandler handler, IPaybridge billing) : FlowWithPaybridge(handler, billing)
{
    protected sealed override void CreateFulfillmentTask(PurchaseResponse report)
    {
        var orders = Array.ConvertAll(report.Values, static paid => new VIDA.FulfillmentResult.OrderInfo { ProductId = paid.ProductId, TransactionId = paid.ID });
        // Shared by the callbacks of this report. Its count tells when the last answer is in,
        // whatever the order of arrival, so refusals must be added as null, too.
        List<Credited?> answers = [];
        foreach (var paid in report.Values)
        {
            Check(report.Meta, paid, purses =>
            {
                answers.Add(purses);
                // With three purchases answered by a credit, null and a credit, the first two
                // callbacks only add to the list; the third finds the null and reports null for
                // all three. If none is null, the balances come from the answer that arrived last,
                // and the orders from the whole report.
                if (answers.Count == orders.Length) OnFulfillmentResponse(report, purses == null || answers.Contains(null) ? null : ResultOf(purses, orders));
            });
        }
    }

    /// <summary>
    /// Must call then once for each purchase, with null for a refusal. A missing call keeps the
    /// count short, and the report is never finished.
    /// </summary>
    protected abstract void Check(MetaPurchase meta, PurchaseData paid, Action<Credited?> then);
}

/// <summary>Each purchase has a signed receipt.</summary>
public sealed class GooglePlay(PurchaseHandler handler, IPaybridge billing) : CheckedSingly(handler, billing)
{
    protected override void Check(MetaPurchase meta, PurchaseData paid, Action<Credited?> then)
    {
        var (currency, price) = PriceOf(paid);
        // Data1 is the signature and Data0 the signed text. Both are strings, so swapping them
        // would still compile.
        new API.Orvacct.GooglePlay.Verify(currency, price, paid.Data1, paid.Data0, paid.ProductId.Contains("bundle")).Ask(then);
    }
}

/// <summary>The store's user and the purchase's id are all that is handed in.</summary>
public sealed class AmazonAppStore(PurchaseHandler handler, IPaybridge billing) : CheckedSingly(handler, billing)
{
    protected override void Check(MetaPurchase meta, PurchaseData paid, Action<Credited?> then)
    {
        var (currency, price) = PriceOf(paid);
        new API.Orvacct.AmazonAppStore.Verify(meta.Data0, currency, price, paid.ID, paid.ProductId.Contains("bundle")).Ask(then);
    }
}

/// <summary>For stores with one receipt for all purchases. The answer tells which were credited now, and which before.</summary>
public abstract class CheckedTogether(PurchaseHandler handler, IPaybridge billing) : FlowWithPaybridge(handler, billing)
{
    /// <summary>
    /// The var pattern serves to name currency and price inside an expression. Each purchase goes
    /// along with its own price and id, while the receipt comes from the report in Check.
    /// </summary>
    protected sealed override void CreateFulfillmentTask(PurchaseResponse report) =>
        Check(report, [.. report.Values.Select(paid => PriceOf(paid) is var (currency, price) ? new PurchaseData_t(currency, price, paid.ID) : null!)], purses =>
        {
            // Asking again replaces the report to OnFulfillmentResponse, so the flow hears nothing
            // of this round. A null answer is not asked again but handed on as null.
            if (purses != null && IsToAskAgain(purses)) Resume();
            else OnFulfillmentResponse(report, purses == null ? null : ResultOf(purses, Orders(purses.SuccessTransactionIds), Orders(purses.DuplicatedTransactionIds)));

            // Orders follow the ids the server names, not the report. An id that the report lacks
            // still yields an order, where reading ProductId from the missing purchase would
            // throw.
            VIDA.FulfillmentResult.OrderInfo[] Orders(string[] ids) => Array.ConvertAll(ids, id => new VIDA.FulfillmentResult.OrderInfo
            {
                ProductId = Array.Find(report.Values, paid => paid.ID == id)?.ProductId ?? "", TransactionId = id,
            });
        });

    protected abstract void Check(PurchaseResponse report, List<PurchaseData_t> purchases, Action<Credited?> then);

    protected virtual bool IsToAskAgain(Credited purses) => false;
}

public sealed class AppStore(PurchaseHandler handler, IPaybridge billing) : CheckedTogether(handler, billing)
{
    /// <summary>
    /// One bundle among the purchases is enough to send the whole report to the bundle address,
    /// since they share a single receipt.
    /// </summary>
    protected override void Check(PurchaseResponse report, List<PurchaseData_t> purchases, Action<Credited?> then) =>
        new API.Orvacct.AppStore.Verify(purchases, report.Meta.Data0, Array.Exists(report.Values, static paid => paid.ProductId.Contains("bundle"))).Ask(then);

    /// <summary>A receipt may lag behind its purchases.</summary>
    protected override bool IsToAskAgain(Credited purses) => purses is { SuccessTransactionIds: [], DuplicatedTransactionIds: [] };
}

/// <summary>The game's server knows its products before the store does.</summary>
public sealed class AUMarket(PurchaseHandler handler, IPaybridge billing) : CheckedTogether(handler, billing)
{
    public override void Init(string[] productIds) => UpdateProducts(productIds);

    /// <summary>
    /// The store is started only from the callback of ProductList.AskFor. An update takes the same
    /// way and so ends in base.Init, not in base.UpdateProducts.
    /// </summary>
    public override void UpdateProducts(string[] productIds) => ProductList.AskFor(Handler, productIds, () => base.Init(productIds));

    protected override void Check(PurchaseResponse report, List<PurchaseData_t> purchases, Action<Credited?> then) =>
        new API.Orvacct.AUMarket.Verify(report.Meta.Data1, report.Meta.Data0, purchases).Ask(then);
}

/// <summary>The payment service answers with the orders themselves.</summary>
public sealed class WindowsStore(PurchaseHandler handler, IPaybridge billing) : FlowWithPaybridge(handler, billing)
{
    protected override void CreateFulfillmentTask(PurchaseResponse report)
    {
        var purchases = Array.ConvertAll(report.Values, paid => PriceOf(paid) is var (currency, price)
            ? new API.PAS.WindowsStore.PurchaseData_t(currency, price, paid.Data0, paid.ID) : null!);
        // Needs no ResultOf, as the answer already holds a FulfillmentResult. Without a session
        // the device id is null.
        new API.PAS.WindowsStore.Fulfillment(Auth.Session.DefaultSession?.DeviceID, purchases).Ask(answer => OnFulfillmentResponse(report, answer?.Result));
    }
}

/// <summary>Sells nothing, for a build without a store.</summary>
public sealed class MockStore : IPurchaseFlowImpl
{
    public void Init(string[] productIds) { }
    public void UpdateProducts(string[] productIds) { }
    public void Resume() { }
    public bool Confirmed() => false;
    /// <summary>
    /// False is the only sign a caller gets, for nothing here calls back later.
    /// </summary>
    public bool Purchase(ProductInfo product) => false;
    public void Consume(string productId, string receiptId) { }
}
