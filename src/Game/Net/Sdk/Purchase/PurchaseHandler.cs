/*
 * Runs purchases from the game's request to the store's answer. PurchaseFlow is a static front
 * that forwards to the current PurchaseHandler, which drives one store through IPurchaseFlowImpl
 * and gets its answers back in OnInitResult, OnProductResult and OnPurchaseResult. Init has to
 * succeed before products are updated, purchases resumed or a screen's listener accepted. The flag
 * isProcessing is raised by Purchase and lowered by OnPurchaseResult, and keeps updates and
 * resumes out in between. Failed starts and product lists are tried again after a delay.
 */
using Engine;
using VIDA;
using Vrn.Core;
using Vrn.Network;
using Vrn.Purchase.API;
using Vrn.Purchase.Platform;

namespace Vrn.Purchase;

/// <summary>The way in to the handler. Nothing is launched, updated or resumed before the store has started.</summary>
public sealed class PurchaseFlow
{
    /// <summary>
    /// Holds no state of its own; it is what listeners are handed as the flow. The state is in the
    /// handler.
    /// </summary>
    public static PurchaseFlow Instance { get; } = new();
    public static IPurchaseGlobalListener? Listener => Handler.GlobalListener;
    public static bool initialized => Handler.initialized;
    public static bool unavailabled => Handler.unavailabled;
    public static ProductInfo[]? ProductList => Handler.ProductList;

    /// <summary>
    /// Looked up anew on each use, because Reset replaces the handler.
    /// </summary>
    private static PurchaseHandler Handler => PurchaseHandler.Instance;
    /// <summary>
    /// Null until the store has started, so calls made through it are dropped, not queued. A
    /// listener launched too early is lost, which is why PurchaseView waits for initialized.
    /// </summary>
    private static PurchaseHandler? Ready => initialized ? Handler : null;

    public static void Init(string[] productIds, IPurchaseGlobalListener listener)
    {
        if (initialized) return;
        // Set before Init, since the store's answer goes to this listener and may come during the
        // call.
        Handler.GlobalListener = listener;
        Handler.Init(productIds);
    }

    public static void UpdateProducts(string[]? productIds) => Ready?.UpdateProducts(productIds);
    public static void Resume() => Ready?.Resume();
    public static void LaunchFlow(IPurchaseFlowListener listener, bool enableInactiveCallback = false) => Ready?.Launch(listener, enableInactiveCallback);
    /// <summary>
    /// Doesn't wait for the start: a priced product that isn't in the list yet ends as Failed and
    /// returns false.
    /// </summary>
    public static bool Purchase(string productId) => Handler.Purchase(productId);
    public static void InputBirthday(int year, int month, int date) => Handler.InputBirthday(year, month, date);
    public static void Confirmed(bool isOK) => Handler.Confirmed(isOK);
    /// <summary>
    /// Without a credit limit everything is enabled; with one, a price equal to the limit still
    /// passes.
    /// </summary>
    public static bool IsEnable(ProductInfo product) => !Handler.HasCreditLimit || product.Price <= Handler.CreditLimit;
}

/// <summary>Runs one purchase at a time through a store, and has the store finish what the server has credited.</summary>
public sealed class PurchaseHandler
{
    public const WebTaskAttribute TASK_ATTRIBUTES = WebTaskAttribute.Reliable | WebTaskAttribute.Silent | WebTaskAttribute.Parallel;

    /// <summary>Names the store whose ways a build takes.</summary>
    public const string StoreVariable = "TESSARIL_STORE";

    private const float RetrySeconds = 1, ResumeSeconds = 60;

    private static Tracewell.Logger? logger;

    private readonly IPurchaseFlowImpl impl;
    private IPurchaseFlowListener? flowListener;
    private bool enabledInactiveCallback;
    /// <summary>
    /// The ids last asked for, kept so that a retry can repeat the request without its caller.
    /// </summary>
    private string[] productIds = [];
    private float _lastResumed;

    /// <summary>
    /// The store receives the handler while impl is still null, so its constructor may keep the
    /// handler but mustn't call methods that use impl.
    /// </summary>
    public PurchaseHandler(Func<PurchaseHandler, IPurchaseFlowImpl> store) => impl = store(this);

    public static PurchaseHandler Instance { get; private set; } = OfThisBuild();

    public IPurchaseGlobalListener? GlobalListener { get; set; }
    public bool initialized { get; private set; }
    public bool unavailabled { get; private set; }
    public ProductInfo[]? ProductList { get; private set; }
    public bool HasCreditLimit { get; private set; }
    public float CreditLimit { get; private set; }
    public bool isProcessing { get; set; }

    /// <summary>Begins anew, knowing no store.</summary>
    public static void Reset() => Instance = OfThisBuild();

    /// <summary>Begins to watch for the player's return, and ends a purchase whose tasks went with an earlier start of the SDK.</summary>
    public static void Initialize()
    {
        // An existing observer means this has run already. Returning here leaves a purchase that
        // is under way untouched.
        if (RootObject.Instance.Get<Observer>()) return;
        RootObject.Instance.GameObject.Add<Observer>();
        Instance.isProcessing = false;
    }

    /// <summary>Notes a store's step, for whoever has to find out what became of a purchase.</summary>
    /// <param name="type">Anything but 0 is an error.</param>
    public static void Log(int type, string tag, string message)
    {
        DebugUtility.Log($"{type}:{tag}:{message}");
        logger ??= Tracewell.Logger.CreateLogger("purchaseflow", Tracewell.Logger.Destination.Corebeacon);
        logger.Post(tag, type == 0 ? Tracewell.LogLevel.Info : Tracewell.LogLevel.Error, message);
    }

    public void Init(string[] ids)
    {
        productIds = ids;
        impl.Init(ids);
    }

    public void UpdateProducts(string[]? ids)
    {
        // Null repeats the last list. New ids are remembered even during a purchase, when the
        // store isn't asked.
        productIds = ids ?? productIds;
        if (!isProcessing) impl.UpdateProducts(productIds);
    }

    public void Resume()
    {
        // Dropped during a purchase, while the queue is paused, and within a minute of the last
        // resume: after one at 100 seconds, 160 is still dropped and 161 goes through. A dropped
        // call doesn't move the time, so it doesn't lengthen the wait.
        if (isProcessing || WebQueue.defaultQueue?.isPause == true || Clock.UnscaledNow - _lastResumed <= ResumeSeconds) return;
        _lastResumed = (float)Clock.UnscaledNow;
        impl.Resume();
    }

    public void Launch(IPurchaseFlowListener listener, bool enableInactiveCallback)
    {
        (flowListener, enabledInactiveCallback) = (listener, enableInactiveCallback);
        RenderProducts();
    }

    public bool Purchase(string productId)
    {
        // Returns without a result to the listeners, because OnPurchaseResult would lower the flag
        // of the purchase that is running.
        if (isProcessing) return false;
        // Free products needn't be in the store's list, so one is made up here. Its price text "0"
        // matters: together with "free" in the id it makes FlowWithPaybridge claim the bundle from
        // the server instead of asking the billing.
        var product = productId.Contains("free") ? new(productId, "", "", "0", "$", 0) : Array.Find(ProductList ?? [], known => known.ID == productId);
        // Matches null as well as a disabled product; the first ends as Failed, the second as
        // OverCreditLimit.
        if (product is not { enabled: true })
        {
            OnPurchaseResult(product == null ? ResultCode.Failed : ResultCode.OverCreditLimit, null);
            return false;
        }
        // Raised before the store is called, as the store may answer within the call. Raised
        // afterwards, it would stay up once the purchase had ended.
        isProcessing = true;
        return impl.Purchase(product);
    }

    /// <summary>For a store that has the game ask the player.</summary>
    public void Confirm(ProductInfo product) => Tell(to => to.Confirm(PurchaseFlow.Instance, product));

    public void Confirmed(bool isOK)
    {
        // The store is asked only after a yes. A no, or a store that doesn't take the
        // confirmation, ends the purchase as canceled.
        if (!isOK || !impl.Confirmed()) OnPurchaseResult(ResultCode.Canceled, null);
    }

    public void InputBirthday(int year, int month, int date) => new ChargeAge(year, month, date).Ask(age =>
    {
        // Ask gives null for any error, so a failed connection is also reported as an invalid
        // birthday.
        if (age == null) Tell(static to => to.OnInvalidBirthday(PurchaseFlow.Instance));
        else RenderProducts();
    });

    public void OnInitResult(ResultCode resultCode)
    {
        // Both flags only ever go up in a handler, and a new one from Reset starts with them down.
        // Once the store is unavailable, failed starts aren't repeated.
        unavailabled |= resultCode == ResultCode.Unavailabled;
        initialized |= resultCode == ResultCode.Succeeded;
        if (resultCode == ResultCode.Succeeded) GlobalListener?.OnInitialized();
        else if (!unavailabled) RootObject.Instance.DelayInvoke(Init, productIds, RetrySeconds);
    }

    public void OnProductResult(ResultCode resultCode, ProductInfo[]? products)
    {
        // A failure, or a success without products, leaves the previous list in place and asks
        // again for the same ids.
        if (resultCode == ResultCode.Succeeded && products != null) ProductList = products;
        else RootObject.Instance.DelayInvoke(() => UpdateProducts(null), RetrySeconds);
    }

    public void OnPurchaseResult(ResultCode code, FulfillmentResult? result)
    {
        // Lowered first, so that a listener may begin the next purchase from within its callback.
        isProcessing = false;
        if (code == ResultCode.Succeeded && result != null)
        {
            foreach (var order in result.SucceededTransactions)
                if (order.ProductId.Contains(".rew")) GameManager.Instance.Player.QueuePromoCodeNotification(order.ProductId);
            // Duplicates were credited earlier but the store still keeps them, so they are
            // consumed too; otherwise it would deliver them again.
            FulfillmentResult.OrderInfo[] orders = [.. result.SucceededTransactions, .. result.DuplicatedTransactions];
            foreach (var order in orders) impl.Consume(order.ProductId, order.TransactionId);
            // Nothing credited, now or before: the listeners hear AlreadyOwned, and OnFinished
            // gets false.
            if (orders.Length == 0) code = ResultCode.AlreadyOwned;
        }
        IPurchaseResultListener?[] listeners = [flowListener, GlobalListener];
        foreach (var listener in listeners) ListenerSupport.CallResult(enabledInactiveCallback, listener, code, result);
        // A second round, so that both listeners know the result before either is told that the
        // purchase is finished.
        foreach (var listener in listeners) ListenerSupport.Call(enabledInactiveCallback, listener, to => to.OnFinished(code == ResultCode.Succeeded));
        if (code == ResultCode.Succeeded) RenderProducts();
    }

    /// <summary>Play money, handed in as one of the stores would do it.</summary>
    private static PurchaseHandler OfThisBuild() => new(static handler => Environment.GetEnvironmentVariable(StoreVariable) switch
    {
        nameof(AppStore) => new AppStore(handler, new PlayMoneyStore()),
        nameof(AmazonAppStore) => new AmazonAppStore(handler, new PlayMoneyStore()),
        nameof(AUMarket) => new AUMarket(handler, new PlayMoneyStore()),
        nameof(WindowsStore) => new WindowsStore(handler, new PlayMoneyStore()),
        nameof(DMMGamesStore) => new DMMGamesStore(handler),
        nameof(MockStore) => new MockStore(),
        _ => new GooglePlay(handler, new PlayMoneyStore()),
    });

    private void Tell(Action<IPurchaseFlowListener> call) => ListenerSupport.Call(enabledInactiveCallback, flowListener, call);

    private void RenderProducts()
    {
        // Without a limit, or with a null or empty list, the screen gets the list as it is.
        // Otherwise the server is first asked for the limit, with every price in the first
        // product's currency.
        if (!HasCreditLimit || ProductList is not [var first, ..])
        {
            Tell(to => to.OnProducts(PurchaseFlow.Instance, ProductList));
            return;
        }
        new ChargeV2Limit([.. ProductList.Select(static product => product.Price)], first.CurrencyCode).Ask(limit =>
        {
            // Set before the screen is told, since IsEnable compares prices with these values.
            // Without an answer they keep their old values and the screen is asked for a birthday.
            if (limit != null) (HasCreditLimit, CreditLimit) = (limit.HasCreditLimit, limit.CreditLimit);
            Tell(limit == null ? static to => to.InputBirthday(PurchaseFlow.Instance) : to => to.OnProducts(PurchaseFlow.Instance, ProductList));
        });
    }

    public sealed class Observer : Component
    {
        protected override void OnAppPause(bool paused)
        {
            // Runs on each return to the game; Resume itself drops the calls that come too early
            // or too often.
            if (!paused) PurchaseFlow.Resume();
        }
    }
}
