using System.Runtime.CompilerServices;
using Vrn.Purchase;

namespace VIDA;

// One purchase, from its start to its outcome: the last thing that the store said before it finished.
public partial class PaymentManager
{
    // A store delivers an order again until it has heard that it is finished.
    private readonly HashSet<string> countedOrders = [];
    private (string? Product, Promise? Terms) promised;
    private ERequestPurchaseResult purchaseResult = ERequestPurchaseResult.NONE;

    public event Action<ERequestPurchaseResult>? OnRequestPurchase;
    public event Action<ERegisterBirthdayResult>? OnRegisterBirthday;

    /// <summary>Once for each order that was fulfilled.</summary>
    public event Action? OnRequestSucceeded;
    public event Action? OnRequestProcessing;

    public enum ERequestPurchaseResult
    {
        NONE = -1, SUCCESS, CANCEL, ALREADY_OWN, DEFERRED, INSUFFICIENT_BALANCES, OVER_LIMITED, NEED_BIRTHDAY, PENDING, PENDING_EXISTS, ERROR,
    }

    public enum ERegisterBirthdayResult { SUCCESS, ERROR }

    /// <summary>Notes how many gems the player sees with a ware, and in which month, as each has money and limits of its own.</summary>
    public void PromiseTerms(string productId)
    {
        promised = (productId, new(() => (GetProductMaster(productId)?.AdditionalFreeCoin, TimeManager.ServerTime.Month)));
        promised.Terms!.Give();
    }

    /// <summary>False if a sale or the month has ended since, which the player is told.</summary>
    public bool KeepsPromise(string productId) => promised.Product != productId || promised.Terms!.Holds();

    public void RequestPurchase(string productId)
    {
        Note(ERequestPurchaseResult.NONE);
        PurchaseManager.Instance.Purchase(productId);
    }

    public void OnPurchaseSucceeded(FulfillmentResult.OrderInfo order)
    {
        if (order.TransactionId == "" || countedOrders.Add(order.TransactionId)) Count(order);
        purchaseResult = ERequestPurchaseResult.SUCCESS;
        OnRequestSucceeded?.Invoke();
    }

    public void OnPurchaseFailed() => Note(ERequestPurchaseResult.ERROR);
    public void OnInsufficientBalances() => Note(ERequestPurchaseResult.INSUFFICIENT_BALANCES);
    public void OnPurchaseCanceled() => Note(ERequestPurchaseResult.CANCEL);
    public void OnPurchaseAlreadyOwned() => Note(ERequestPurchaseResult.ALREADY_OWN);
    public void OnPurchaseDeferred() => Note(ERequestPurchaseResult.DEFERRED);
    public void OnOverCreditLimited() => Note(ERequestPurchaseResult.OVER_LIMITED);
    public void OnPurchasePending() => Note(ERequestPurchaseResult.PENDING);
    public void OnPurchasePendingExists() => Note(ERequestPurchaseResult.PENDING_EXISTS);

    public void OnPurchaseFinished(bool isSuccess)
    {
        DebugUtility.Log($"OnPurchaseFinished {isSuccess}");
        OnRequestPurchase?.Invoke(purchaseResult);
    }

    public void OnPurchaseProcessing() => OnRequestProcessing?.Invoke();

    public bool RegisterBirthday(int year, int month, int day)
    {
        if ((year, month, day) is not ( >= 1900 and <= 2100, >= 0 and <= 12, >= 0 and <= 31)) return false;
        PurchaseManager.Instance.InputBirthday(year, month, day);
        return true;
    }

    public void OnAgeResponse(ERegisterBirthdayResult result) => OnRegisterBirthday?.Invoke(result);

    public void OnNeedBirthday()
    {
        if (OnRequestPurchase == null)
        {
            OnAgeResponse(ERegisterBirthdayResult.ERROR);
            return;
        }
        Note(ERequestPurchaseResult.NEED_BIRTHDAY);
        OnPurchaseProcessing();
    }

    private void Count(FulfillmentResult.OrderInfo order)
    {
        DebugUtility.Log($"OnPurchaseSucceeded{(ProductOnStores.ContainsKey(order.ProductId) ? "Product" : "Bundle")}: {order.ProductId}");
        if ((ProductOnStores.GetValueOrDefault(order.ProductId) ?? BundleOnStores.GetValueOrDefault(order.ProductId)) is { } sold)
            AnalyticsManager.TrackPurchase(sold.ID, sold.CurrencyCode, sold.Price);
        if (ProductOnStores.ContainsKey(order.ProductId))
        {
            AnalyticsManager.TrackPaidPremiumCurrencyObtain(order.PaidCoin, "IAP Purchase");
            AnalyticsManager.TrackFreePremiumCurrencyObtain(order.FreeCoin, "IAP Purchase");
        }
        GameManager.Instance.Player.SetOrderResult(order);
    }

    /// <summary>The log tells each step by its name, for whoever has to find out what became of a purchase.</summary>
    private void Note(ERequestPurchaseResult result, [CallerMemberName] string step = "")
    {
        DebugUtility.Log(step);
        purchaseResult = result;
    }
}
