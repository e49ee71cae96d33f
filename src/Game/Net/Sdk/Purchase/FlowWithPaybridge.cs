using VIDA;
using Vrn.Purchase.API;

namespace Vrn.Purchase.Platform;

/// <summary>A purchase that a store has been paid for.</summary>
/// <param name="ID">Proves the purchase, for stores that hand in nothing else.</param>
/// <param name="Data0">The receipt.</param>
/// <param name="Data1">Its signature.</param>
public sealed record PurchaseData(string ID, string ProductId, string Data0, string Data1);

/// <summary>What belongs to all purchases of a report: a common receipt or the store's user, and a signature.</summary>
public sealed record MetaPurchase(string Data0, string Data1);

public sealed record PurchaseResponse(MetaPurchase Meta, PurchaseData[] Values);

public interface IPurchaseListener
{
    void OnInitResult(int resultCode);
    void OnProductResult(int resultCode, ProductInfo[]? products);
    void OnPurchaseResult(int resultCode, PurchaseResponse? report);
}

/// <summary>The part that takes the money. It keeps each purchase until that is consumed.</summary>
public interface IPaybridge
{
    const int RESULT_SUCCEEDED = 0, RESULT_FAILED = 1, RESULT_UNAVAILABLED = 2, RESULT_CANCELED = 16, RESULT_ALREADYOWNED = 17;
    const int RESULT_DEFERRED = 32, RESULT_PENDING = 33, RESULT_PENDING_EXISTS = 34;

    void Init(string[] productIds, IPurchaseListener listener);
    void UpdateProducts(string[] productIds);
    bool Purchase(string productId, string accountId);
    void Resume(string accountId);
    void Consume(string productId, string receiptId);

    /// <summary>The server won't sell what the player is just buying. A store that has taken money keeps the purchase, and delivers it again.</summary>
    void Refused(string receiptId);
}

/// <summary>Between the handler and a store's billing. Its kinds differ in how they have the server check what was paid.</summary>
public abstract class FlowWithPaybridge(PurchaseHandler handler, IPaybridge billing) : IPurchaseFlowImpl, IPurchaseListener
{
    private const int SKU_LIMIT = 500;

    private readonly List<ProductInfo> productList = [];
    private Queue<string[]> ProcessSKU = [];
    private string? processProduct;

    protected PurchaseHandler Handler => handler;

    private static string Account => GameManager.Instance.DeviceId ?? "";

    public static ResultCode GetResultCode(int resultCode) => resultCode switch
    {
        IPaybridge.RESULT_SUCCEEDED => ResultCode.Succeeded,
        IPaybridge.RESULT_UNAVAILABLED => ResultCode.Unavailabled,
        IPaybridge.RESULT_CANCELED => ResultCode.Canceled,
        IPaybridge.RESULT_ALREADYOWNED => ResultCode.AlreadyOwned,
        IPaybridge.RESULT_DEFERRED => ResultCode.Deferred,
        IPaybridge.RESULT_PENDING => ResultCode.Pending,
        IPaybridge.RESULT_PENDING_EXISTS => ResultCode.PendingExists,
        _ => ResultCode.Failed,
    };

    public virtual void Init(string[] productIds)
    {
        if (SKUSplitter(productIds) is { } first) billing.Init(first, this);
    }

    public virtual void UpdateProducts(string[] productIds)
    {
        if (ProcessSKU.Count == 0 && SKUSplitter(productIds) is { } first) billing.UpdateProducts(first);
    }

    public void Resume() => billing.Resume(Account);
    public bool Confirmed() => false;
    public void Consume(string productId, string receiptId) => billing.Consume(productId, receiptId);

    public bool Purchase(ProductInfo product)
    {
        processProduct = product.ID;
        if (!product.ID.Contains("free") || product.LocalizedPrice != "0") return billing.Purchase(product.ID, Account);
        string receipt = GameManager.Instance.Player.GetFreeBundleParam().Find(bundle => bundle.ProductId == product.ID)?.Receipt ?? "";
        new FreeBundleVerify(receipt, product.ID).Ask(purses => OnFreePurchaseResult(purses, product.ID));
        return true;
    }

    public void OnInitResult(int resultCode)
    {
        Note(nameof(OnInitResult), resultCode);
        handler.OnInitResult(GetResultCode(resultCode));
    }

    public void OnProductResult(int resultCode, ProductInfo[]? products)
    {
        Note(nameof(OnProductResult), resultCode);
        bool answered = resultCode == IPaybridge.RESULT_SUCCEEDED && products != null;
        productList.AddRange(products ?? []);
        if (answered && ProcessSKU.TryDequeue(out string[]? next))
        {
            billing.UpdateProducts(next);
            return;
        }
        // After a failure all is asked for again.
        ProductInfo[]? all = answered ? [.. productList] : null;
        productList.Clear();
        ProcessSKU.Clear();
        handler.OnProductResult(GetResultCode(resultCode), all);
    }

    public void OnPurchaseResult(int resultCode, PurchaseResponse? report)
    {
        Note(nameof(OnPurchaseResult), resultCode);
        if (resultCode != IPaybridge.RESULT_SUCCEEDED) handler.OnPurchaseResult(GetResultCode(resultCode), null);
        else if (report is { Values.Length: > 0 }) CreateFulfillmentTask(report);
        else handler.OnPurchaseResult(ResultCode.Failed, null);
    }

    protected abstract void CreateFulfillmentTask(PurchaseResponse report);

    /// <summary>
    /// Tells what the server said to a report; nothing is a refusal. While the player buys something, only that counts: the store keeps all else,
    /// and delivers it again later.
    /// </summary>
    protected void OnFulfillmentResponse(PurchaseResponse report, FulfillmentResult? result)
    {
        if (handler.isProcessing && !Array.Exists(report.Values, paid => paid.ProductId == processProduct)) return;
        if (handler.isProcessing && result == null) Array.ForEach(report.Values, paid => billing.Refused(paid.ID));
        handler.OnPurchaseResult(result == null ? ResultCode.AlreadyOwned : ResultCode.Succeeded, result);
    }

    /// <summary>What the product costs, as far as the store has told.</summary>
    protected (string? Currency, float Price) PriceOf(PurchaseData paid) =>
        Array.Find(handler.ProductList ?? [], known => known.ID == paid.ProductId) is { } product ? (product.CurrencyCode, product.Price) : (null, 0);

    protected static FulfillmentResult ResultOf(Credited purses, FulfillmentResult.OrderInfo[] succeeded, params FulfillmentResult.OrderInfo[] duplicated) => new()
    {
        CurrentFreeCoin = purses.CurrentFreeCoin, CurrentPaidCoin = purses.CurrentPaidCoin, CurrentCommonCoin = purses.CurrentCommonCoin,
        SucceededTransactions = succeeded, DuplicatedTransactions = duplicated,
    };

    private static void Note(string report, int resultCode) => DebugUtility.Log($"{nameof(FlowWithPaybridge)}::{report}: {resultCode}");

    private void OnFreePurchaseResult(Credited? purses, string productId)
    {
        if (purses == null) handler.OnPurchaseResult(ResultCode.Failed, null);
        else handler.OnPurchaseResult(ResultCode.Succeeded, ResultOf(purses, [new() { ProductId = productId }]));
    }

    private string[]? SKUSplitter(string[] productIds) => (ProcessSKU = new(productIds.Chunk(SKU_LIMIT))).TryDequeue(out string[]? first) ? first : null;
}
