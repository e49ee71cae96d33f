/*
 * Carries purchase outcomes and product data between the stores, the purchase flow and the
 * screens. A store is driven through IPurchaseFlowImpl, while screens hear back through the
 * listener interfaces. ListenerSupport stands between them: CallResult picks one callback for a
 * ResultCode and passes it to Call, which runs it only if IsAliveObject accepts the listener.
 */
using Engine;
using VIDA;

namespace Vrn.Purchase;

public enum ResultCode { Succeeded, Failed, Unavailabled, Canceled, AlreadyOwned, Deferred, Pending, PendingExists, OverCreditLimit, InsufficientBalances }

/// <summary>A product as its store describes it. Words of ours are read in the language of the moment: the player may change it.</summary>
public sealed record ProductInfo(string ID, string LocalizedTitle, string LocalizedDescription, string LocalizedPrice, string CurrencyCode, float Price)
{
    /// <summary>
    /// The backing field keeps the text as given and Words.Of runs at each read, so a string that a
    /// caller has stored does not follow a change of language.
    /// </summary>
    public string LocalizedTitle { get => Words.Of(field); } = LocalizedTitle;
    public string LocalizedDescription { get => Words.Of(field); } = LocalizedDescription;
    public string LocalizedPrice { get => Telling.Read(field); } = LocalizedPrice;
    public bool enabled => PurchaseFlow.IsEnable(this);
}

/// <summary>A store, as the handler sees it.</summary>
public interface IPurchaseFlowImpl
{
    void Init(string[] productIds);
    void UpdateProducts(string[] productIds);
    void Resume();
    bool Confirmed();
    bool Purchase(ProductInfo product);
    void Consume(string productId, string receiptId);
}

/// <summary>
/// Empty default bodies let a listener write only the callbacks it needs. Defaults can be reached
/// through the interface type alone, not through the implementing class.
/// </summary>
public interface IPurchaseResultListener
{
    void OnPurchaseSucceeded(FulfillmentResult? result) { }
    void OnPurchaseFailed() { }
    void OnPurchaseCanceled() { }
    void OnPurchaseAlreadyOwned() { }
    void OnPurchaseDeferred() { }
    void OnPurchasePending() { }
    void OnPurchasePendingExists() { }
    void OnOverCreditLimited() { }
    void OnInsufficientBalances() { }
    void OnFinished(bool isSuccess) { }
}

/// <summary>The screen that sells.</summary>
public interface IPurchaseFlowListener : IPurchaseResultListener
{
    void InputBirthday(PurchaseFlow flow);
    void Confirm(PurchaseFlow flow, ProductInfo product);
    void OnInvalidBirthday(PurchaseFlow flow);
    void OnProducts(PurchaseFlow flow, ProductInfo[]? products);
}

public interface IPurchaseGlobalListener : IPurchaseResultListener
{
    void OnInitialized();
}

/// <summary>Keeps calls from listeners that have gone.</summary>
public static class ListenerSupport
{
    /// <summary>
    /// An enabled component on an inactive game object passes only with enabledInactiveCallback
    /// set. Listeners that are no components need only be non-null.
    /// </summary>
    public static bool IsAliveObject(bool enabledInactiveCallback, object? obj) =>
        obj is Component part ? part.Exists() && part.Enabled && (enabledInactiveCallback || part.GameObject.ActiveInHierarchy) : obj != null;

    /// <summary>
    /// True means that the callback ran, not that the purchase went well; an exception from it
    /// reaches the caller.
    /// </summary>
    public static bool Call<T>(bool enabledInactiveCallback, T? listener, Action<T> call) where T : class
    {
        if (!IsAliveObject(enabledInactiveCallback, listener)) return false;
        call(listener!);
        return true;
    }

    /// <summary>
    /// Only Succeeded hands the result on. Failed, Unavailabled and codes without an arm end in
    /// OnPurchaseFailed. OnFinished is not raised here.
    /// </summary>
    public static bool CallResult(bool enabledInactiveCallback, IPurchaseResultListener? listener, ResultCode resultCode, FulfillmentResult? result) =>
        Call(enabledInactiveCallback, listener, resultCode switch
        {
            ResultCode.Succeeded => to => to.OnPurchaseSucceeded(result),
            ResultCode.Canceled => static to => to.OnPurchaseCanceled(),
            ResultCode.AlreadyOwned => static to => to.OnPurchaseAlreadyOwned(),
            ResultCode.Deferred => static to => to.OnPurchaseDeferred(),
            ResultCode.Pending => static to => to.OnPurchasePending(),
            ResultCode.PendingExists => static to => to.OnPurchasePendingExists(),
            ResultCode.OverCreditLimit => static to => to.OnOverCreditLimited(),
            ResultCode.InsufficientBalances => static to => to.OnInsufficientBalances(),
            _ => (Action<IPurchaseResultListener>)(static to => to.OnPurchaseFailed()),
        });
}
