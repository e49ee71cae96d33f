/*
 * Connects the game's PaymentManager with the purchase flow. PurchaseManager passes product ids,
 * purchases and birthdays down, while PurchaseView, once the store has started, registers as the
 * screen's listener and hands results up. PurchaseGlobalListener books credited orders whichever
 * screen is open. The manager's onProductsSchedule links a birthday that was sent to the product
 * list that answers it.
 */
using Engine;
using Jx;
using VIDA;

namespace Vrn.Purchase;

/// <summary>The game's end of the purchase layer.</summary>
public class PurchaseManager : MonoSingleton<PurchaseManager>
{
    /// <summary>
    /// Raised when a birthday is sent and lowered by ResponseBirthday, so that only the list
    /// following a birthday is reported as its success.
    /// </summary>
    private OnProductsSchedule onProductsSchedule;

    /// <summary>What the next list of products answers besides.</summary>
    private enum OnProductsSchedule { NONE, REQUEST_API }

    private static PaymentManager Payment => PaymentManager.Instance;

    /// <summary>
    /// Takes products of the device's platform, those marked exactly "android" on any device, and
    /// "all" in any case. On a device called "ios", rows marked "ios", "android" and "ALL" stay and
    /// "amazon" goes.
    /// </summary>
    public static string[] GetProductList(IEnumerable<ProductParam> masters) =>
    [
        .. masters.Where(static master => master.Platform == Auth.Device.Platform || master.Platform == "android" ||
            "all".Equals(master.Platform, StringComparison.OrdinalIgnoreCase)).Select(static master => master.ProductId),
    ];

    public void Init(IEnumerable<ProductParam> masters) => PurchaseFlow.Init(GetProductList(masters), new PurchaseGlobalListener());
    public void UpdateProduct(IEnumerable<ProductParam> masters) => PurchaseFlow.UpdateProducts(GetProductList(masters));
    public void Purchase(string productId) => PurchaseFlow.Purchase(productId);
    public void Resume() => PurchaseFlow.Resume();

    public void InputBirthday(int year, int month, int day)
    {
        // Set before the call, because success has no callback of its own: it shows only as the
        // next OnProducts.
        onProductsSchedule = OnProductsSchedule.REQUEST_API;
        PurchaseFlow.InputBirthday(year, month, day);
    }

    public void ResponseBirthday(PaymentManager.ERegisterBirthdayResult result)
    {
        // Lowered before Payment hears of it, so a list that arrives during OnAgeResponse isn't
        // reported as a second success.
        onProductsSchedule = OnProductsSchedule.NONE;
        Payment.OnAgeResponse(result);
    }

    /// <summary>
    /// A no reaches OnPurchaseResult as canceled, which frees the handler for the next purchase.
    /// </summary>
    public void Confirm(ProductInfo product) => UIUtility.ConfirmBox(
        LocalizedText.ReplaceTag(LocalizedText.Get("sys.MSG_PURCHASE_CONFIRM", product.LocalizedTitle, product.LocalizedPrice)),
        static _ =>
        {
            PurchaseFlow.Confirmed(true);
            Payment.OnPurchaseProcessing();
        },
        static _ => PurchaseFlow.Confirmed(false), systemModal: true);

    public void OnProducts()
    {
        if (onProductsSchedule == OnProductsSchedule.REQUEST_API) ResponseBirthday(PaymentManager.ERegisterBirthdayResult.SUCCESS);
        Payment.OnUpdateProductDetails(PurchaseFlow.ProductList);
    }

    protected override void Initialize() => Objects.Keep(GameObject);

    /// <summary>
    /// The new handler has no listener, products or started store, so Init has to be called again
    /// before the flow can be used.
    /// </summary>
    protected override void Release() => PurchaseHandler.Reset();

    private sealed class PurchaseGlobalListener : IPurchaseGlobalListener
    {
        /// <summary>
        /// PlayMoneyStore delivers its products before it reports the start, so the list is already
        /// there to be shown.
        /// </summary>
        public void OnInitialized() => Payment.OnUpdateProductDetails(PurchaseFlow.ProductList);

        public void OnPurchaseSucceeded(FulfillmentResult? result)
        {
            if (result == null) return;
            var player = GameManager.Instance.Player;
            // Must be read before SetCoinPurchaseResult and AfterCoin after it: if that takes the
            // coins from 100 to 160, the two hold 100 and 160. The refresh event goes out last,
            // when both are set.
            GlobalVars.BeforeCoin = player.Coin;
            foreach (var order in result.SucceededTransactions.Concat(result.DuplicatedTransactions)) Payment.OnPurchaseSucceeded(order);
            player.SetCoinPurchaseResult(result);
            GlobalVars.AfterCoin = player.Coin;
            GlobalEvent.Invoke("REFRESH_COIN_STATUS", this);
        }
    }
}

/// <summary>Every screen that sells has one. It listens from when the store has started, which may be after the screen has.</summary>
public class PurchaseView : Component, IPurchaseFlowListener
{
    /// <summary>
    /// Makes a view register only once. The handler holds one screen listener, so the view that
    /// launches last replaces the one before.
    /// </summary>
    private bool launched;

    private static PaymentManager Payment => PaymentManager.Instance;

    public void InputBirthday(PurchaseFlow flow) => Payment.OnNeedBirthday();
    public void Confirm(PurchaseFlow flow, ProductInfo product) => PurchaseManager.Instance.Confirm(product);
    public void OnInvalidBirthday(PurchaseFlow flow) => PurchaseManager.Instance.ResponseBirthday(PaymentManager.ERegisterBirthdayResult.ERROR);
    public void OnProducts(PurchaseFlow flow, ProductInfo[]? products) => PurchaseManager.Instance.OnProducts();
    public void OnPurchaseFailed() => Payment.OnPurchaseFailed();
    public void OnPurchaseCanceled() => Payment.OnPurchaseCanceled();
    public void OnPurchaseAlreadyOwned() => Payment.OnPurchaseAlreadyOwned();
    public void OnPurchaseDeferred() => Payment.OnPurchaseDeferred();
    public void OnPurchasePending() => Payment.OnPurchasePending();
    public void OnPurchasePendingExists() => Payment.OnPurchasePendingExists();
    public void OnOverCreditLimited() => Payment.OnOverCreditLimited();
    public void OnInsufficientBalances() => Payment.OnInsufficientBalances();
    public void OnFinished(bool isSuccess) => Payment.OnPurchaseFinished(isSuccess);

    protected override void Update()
    {
        // Checked on every update because LaunchFlow does nothing before the store has started,
        // and would leave this view without a listener's calls.
        if (launched || !PurchaseFlow.initialized) return;
        launched = true;
        PurchaseFlow.LaunchFlow(this);
    }
}
