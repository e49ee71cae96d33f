/*
 * Receives what the store reports about a purchase and passes it on as events. RequestPurchase
 * clears the outcome, the callbacks each note theirs in purchaseResult, and OnPurchaseFinished
 * hands the last one to the subscribers. Birthdays take a path of their own, from RegisterBirthday
 * to OnAgeResponse.
 */
using Vrn.Purchase;

namespace VIDA;

// One purchase, from its start to its outcome: the last thing that the store said before it finished.
public partial class PaymentManager
{
    private ERequestPurchaseResult purchaseResult = ERequestPurchaseResult.NONE;

    public event Action<ERequestPurchaseResult>? OnRequestPurchase;
    public event Action<ERegisterBirthdayResult>? OnRegisterBirthday;

    /// <summary>Once for each order that was fulfilled.</summary>
    public event Action? OnRequestSucceeded;
    public event Action? OnRequestProcessing;

    public enum ERequestPurchaseResult
    {
        /// <summary>
        /// SUCCESS is 0 and ERROR is 9, counted on from NONE, so a value put in between shifts
        /// those after it.
        /// </summary>
        NONE = -1, SUCCESS, CANCEL, ALREADY_OWN, DEFERRED, INSUFFICIENT_BALANCES, OVER_LIMITED, NEED_BIRTHDAY, PENDING, PENDING_EXISTS, ERROR,
    }

    public enum ERegisterBirthdayResult { SUCCESS, ERROR }

    public void RequestPurchase(string productId)
    {
        // Without this, a purchase that ends with no other callback would report the outcome of
        // the one before.
        purchaseResult = ERequestPurchaseResult.NONE;
        PurchaseManager.Instance.Purchase(productId);
    }

    public void OnPurchaseSucceeded(FulfillmentResult.OrderInfo order)
    {
        // An order whose product is in neither list is not tracked, but it is still credited
        // below.
        if ((ProductOnStores.GetValueOrDefault(order.ProductId) ?? BundleOnStores.GetValueOrDefault(order.ProductId)) is { } sold)
            AnalyticsManager.TrackPurchase(sold.ID, sold.CurrencyCode, sold.Price);
        if (ProductOnStores.ContainsKey(order.ProductId))
        {
            AnalyticsManager.TrackPaidPremiumCurrencyObtain(order.PaidCoin, "IAP Purchase");
            AnalyticsManager.TrackFreePremiumCurrencyObtain(order.FreeCoin, "IAP Purchase");
        }
        // The player is updated before the event, so subscribers already see the new state.
        GameManager.Instance.Player.SetOrderResult(order);
        purchaseResult = ERequestPurchaseResult.SUCCESS;
        OnRequestSucceeded?.Invoke();
    }

    public void OnPurchaseFailed() => purchaseResult = ERequestPurchaseResult.ERROR;
    public void OnInsufficientBalances() => purchaseResult = ERequestPurchaseResult.INSUFFICIENT_BALANCES;
    public void OnPurchaseCanceled() => purchaseResult = ERequestPurchaseResult.CANCEL;
    public void OnPurchaseAlreadyOwned() => purchaseResult = ERequestPurchaseResult.ALREADY_OWN;
    public void OnPurchaseDeferred() => purchaseResult = ERequestPurchaseResult.DEFERRED;
    public void OnOverCreditLimited() => purchaseResult = ERequestPurchaseResult.OVER_LIMITED;
    public void OnPurchasePending() => purchaseResult = ERequestPurchaseResult.PENDING;
    public void OnPurchasePendingExists() => purchaseResult = ERequestPurchaseResult.PENDING_EXISTS;
    /// <summary>
    /// The outcome comes from purchaseResult and not from isSuccess.
    /// </summary>
    public void OnPurchaseFinished(bool isSuccess) => OnRequestPurchase?.Invoke(purchaseResult);
    public void OnPurchaseProcessing() => OnRequestProcessing?.Invoke();

    public bool RegisterBirthday(int year, int month, int day)
    {
        // Each number is checked by itself, and month and day may be 0: (1990, 0, 0) is sent,
        // (1899, 12, 31) is not. True means only that it was sent; the answer comes through
        // OnRegisterBirthday.
        if ((year, month, day) is not (>= 1900 and <= 2100, >= 0 and <= 12, >= 0 and <= 31)) return false;
        PurchaseManager.Instance.InputBirthday(year, month, day);
        return true;
    }

    public void OnAgeResponse(ERegisterBirthdayResult result) => OnRegisterBirthday?.Invoke(result);

    public void OnNeedBirthday()
    {
        // With no purchase waiting, the demand is reported as a failed registration. Otherwise it
        // becomes the outcome, which goes out when the purchase finishes.
        if (OnRequestPurchase == null)
        {
            OnAgeResponse(ERegisterBirthdayResult.ERROR);
            return;
        }
        purchaseResult = ERequestPurchaseResult.NEED_BIRTHDAY;
        OnPurchaseProcessing();
    }
}
