/*
 * Runs purchases through requests to the payment service alone. Purchase remembers the product and
 * asks the handler to confirm it; Confirmed then starts an InnerFlow, which requests the payment,
 * polls until it is settled and asks for fulfillment. Resume does the last step for payments left
 * over from before, and runs after each product update. Results reach the game through the
 * handler's OnInitResult and OnPurchaseResult.
 */
using System.Collections;
using Engine;
using Vrn.Core;
using Vrn.Network;
using Vrn.Purchase.API;
using Service = Vrn.Purchase.API.PAS.DMMGamesStore;

namespace Vrn.Purchase.Platform;

/// <summary>A store that only the payment service talks to. The game asks for a payment, waits until it is settled, and has it credited.</summary>
public sealed class DMMGamesStore(PurchaseHandler handler) : IPurchaseFlowImpl
{
    /// <summary>
    /// Set between Purchase and Confirmed; null means that nothing awaits confirmation.
    /// </summary>
    private ProductInfo? processProduct;

    public static int ViewerID => Auth.Orvauth.DMMGamesStore.Device.Instance?.ViewerId ?? 0;
    public static string OnetimeToken => Auth.Orvauth.DMMGamesStore.Device.Instance?.OnetimeToken ?? "";

    public void Init(string[] productIds) => UpdateProducts(productIds);

    public void UpdateProducts(string[] productIds) => ProductList.AskFor(handler, productIds, () =>
    {
        handler.OnInitResult(ResultCode.Succeeded);
        Resume();
    });

    public void Resume() => InnerFlow.Resume(handler);

    public bool Purchase(ProductInfo product)
    {
        // Stored before Confirm is called, so that Confirmed finds it even if the handler answers
        // at once.
        processProduct = product;
        handler.Confirm(product);
        return true;
    }

    public bool Confirmed()
    {
        if (processProduct is not { } product) return false;
        PurchaseHandler.Log(0, "dmmgamesstore.Purchase", "product_id: " + product.ID);
        InnerFlow.Purchase(handler, product.ID);
        // Cleared so that a second Confirmed returns false instead of starting another payment.
        processProduct = null;
        return true;
    }

    public void Consume(string productId, string receiptId)
    {
        PurchaseHandler.Log(0, "dmmgamesstore.Consume", "receiptId: " + receiptId);
        new Service.Consume(receiptId).Cast();
    }

    /// <summary>The way of one purchase. Its requests go past the queue, where a failure would wait for the player instead of ending the purchase.</summary>
    private sealed class InnerFlow(PurchaseHandler handler)
    {
        /// <summary>
        /// The limit holds for each polling loop by itself: a purchase whose answer was lost may
        /// look for its payment for 30 seconds and then wait as long again for it to settle. It is
        /// checked only between rounds, so a slow request can exceed it.
        /// </summary>
        private const float TIMEOUT_SECONDS = 30, Pause = 1;

        /// <summary>
        /// Iterators can't return a value, so _GetPaymentId and _WaitPurchase leave their results
        /// here. Each purchase has its own InnerFlow, which keeps them apart.
        /// </summary>
        private string? waitingPaymentId, paymentStatus;

        public static void Purchase(PurchaseHandler handler, string productId) => RootObject.Instance.StartTask(new InnerFlow(handler)._Purchase(productId));

        public static void Resume(PurchaseHandler handler) => RootObject.Instance.StartTask(_Resume(handler));

        private IEnumerator _Purchase(string productId)
        {
            var asked = WebInternalTask<Service.Purchase, Service.Purchase.Response>.Create(new(productId));
            yield return Send(asked);
            // The service refused the purchase, so there is no payment to look for and the flow
            // ends with the matching code.
            if (asked.Result == WebTaskResult.MustErrorHandle)
            {
                handler.OnPurchaseResult(asked.ErrorResponse?.ErrorCode switch
                {
                    "insufficient_balances" => ResultCode.InsufficientBalances,
                    "already_owned" => ResultCode.AlreadyOwned,
                    _ => ResultCode.Failed,
                }, null);
                yield break;
            }
            PurchaseHandler.Log(0, "dmmgamesstore.api.Purchase", $"product_id: {productId}, result: {asked.Result}");
            waitingPaymentId = asked.Response?.PaymentId;
            // After a server error the payment may exist though its id never arrived, so it is
            // looked up by product. If no id is found, the wait is skipped and the purchase is
            // reported as failed.
            if (asked.Result == WebTaskResult.ServerError) yield return _GetPaymentId(productId);
            if (waitingPaymentId != null) yield return _WaitPurchase(waitingPaymentId);
            // A payment still waiting at the time limit also counts as failed here; a later Resume
            // can have it credited if it is listed and settled by then.
            if (paymentStatus == Service.PurchaseUpdate.Ok) CreateFulfillmentTask(handler, [waitingPaymentId!]);
            else handler.OnPurchaseResult(ResultCode.Failed, null);
        }

        /// <summary>Looks for a payment whose answer was lost: it may be there all the same.</summary>
        private IEnumerator _GetPaymentId(string productId)
        {
            float since = Clock.UnscaledNow;
            do
            {
                var list = WebInternalTask<Service.PurchaseList, Service.PurchaseList.Response>.Create(new());
                yield return Send(list);
                waitingPaymentId = Array.Find(list.Response?.Infos ?? [], info => info.ProductId == productId)?.PaymentId;
                // Success without a match is asked again, since the payment may be listed a moment
                // later, and so is a server error. Any other result ends the search with no id.
                if (waitingPaymentId != null || !MayComeYet(list)) yield break;
                yield return WaitFor.Seconds(Pause);
            }
            while (Clock.UnscaledNow - since < TIMEOUT_SECONDS);
        }

        /// <summary>Waits until the payment is settled, one way or the other.</summary>
        private IEnumerator _WaitPurchase(string paymentId)
        {
            float since = Clock.UnscaledNow;
            do
            {
                var state = WebInternalTask<Service.PurchaseUpdate, Service.PurchaseUpdate.Response>.Create(new([paymentId]));
                yield return Send(state);
                string? status = state.Response?.Results.FirstOrDefault()?.Status;
                // Only the waiting status and server errors lead to another round. Any other
                // failure brings no status, so null is stored and the purchase fails without using
                // up the time.
                if (status != Service.PurchaseUpdate.Waiting && state.Result != WebTaskResult.ServerError)
                {
                    paymentStatus = status;
                    yield break;
                }
                yield return WaitFor.Seconds(Pause);
            }
            while (Clock.UnscaledNow - since < TIMEOUT_SECONDS);
        }

        /// <summary>Has all payments credited that were settled and never delivered.</summary>
        private static IEnumerator _Resume(PurchaseHandler handler)
        {
            var list = WebInternalTask<Service.PurchaseList, Service.PurchaseList.Response>.Create(new());
            yield return Send(list);
            if (list.Response?.Infos is not { Length: > 0 } open) yield break;
            // Asks for the state of all open payments in one request; those not yet settled are
            // left for a later Resume.
            var states = WebInternalTask<Service.PurchaseUpdate, Service.PurchaseUpdate.Response>.Create(new(Array.ConvertAll(open, static info => info.PaymentId)));
            yield return Send(states);
            string[] settled = [.. (states.Response?.Results ?? []).Where(static payment => payment.Status == Service.PurchaseUpdate.Ok).Select(static payment => payment.PaymentId)];
            // A purchase that has begun meanwhile delivers its own, and must not hear of another's.
            if (settled.Length > 0 && !handler.isProcessing) CreateFulfillmentTask(handler, settled);
        }

        /// <summary>
        /// A null answer is reported as AlreadyOwned, not as Failed: in this flow Failed is given
        /// only before fulfillment is asked for.
        /// </summary>
        private static void CreateFulfillmentTask(PurchaseHandler handler, string[] paymentIds) =>
            new Service.Fulfillment(Auth.Session.DefaultSession?.DeviceID, paymentIds).Ask(answer =>
                handler.OnPurchaseResult(answer == null ? ResultCode.AlreadyOwned : ResultCode.Succeeded, answer?.Result));

        private static bool MayComeYet(WebInternalTask asked) => asked.Result is WebTaskResult.Success or WebTaskResult.ServerError;

        /// <summary>
        /// Takes a request through its steps by hand, in this order, because no queue does it here.
        /// Callers must yield on this before they read Result or Response, and have to deal with
        /// failures themselves.
        /// </summary>
        private static IEnumerator Send(WebInternalTask request)
        {
            request.OnStart();
            yield return request.Run();
            request.OnFinish();
        }
    }
}
