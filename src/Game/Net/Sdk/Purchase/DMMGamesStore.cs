using System.Collections;
using Engine;
using Vrn.Core;
using Vrn.Purchase.API;
using Service = Vrn.Purchase.API.PAS.DMMGamesStore;

namespace Vrn.Purchase.Platform;

/// <summary>A store that only the payment service talks to. The game asks for a payment, waits until it is settled, and has it credited.</summary>
public sealed class DMMGamesStore(PurchaseHandler handler) : IPurchaseFlowImpl
{
    private ProductInfo? processProduct;

    public static int ViewerID => Auth.Orvauth.DMMGamesStore.Device.Instance?.ViewerId ?? 0;
    public static string OnetimeToken => Auth.Orvauth.DMMGamesStore.Device.Instance?.OnetimeToken ?? "";

    public void Init(string[] productIds) => UpdateProducts(productIds);

    public void UpdateProducts(string[] productIds) => ProductList.AskFor(handler, productIds, () =>
    {
        handler.OnInitResult(ResultCode.Succeeded);
        Resume();
    });

    public void Resume() => RootObject.Instance.StartTask(new InnerFlow(handler).Resume());

    public bool Purchase(ProductInfo product)
    {
        processProduct = product;
        handler.Confirm(product);
        return true;
    }

    public bool Confirmed()
    {
        if (processProduct is not { } product) return false;
        processProduct = null;
        RootObject.Instance.StartTask(new InnerFlow(handler).Purchase(product.ID));
        return true;
    }

    public void Consume(string productId, string receiptId) => new Service.Consume(receiptId).Cast();

    /// <summary>The way of one purchase.</summary>
    private sealed class InnerFlow(PurchaseHandler handler)
    {
        private const float TIMEOUT_SECONDS = 30, Pause = 1;

        private readonly float began = Clock.UnscaledNow;
        private string? waitingPaymentId, paymentStatus;

        private bool IsInTime => Clock.UnscaledNow - began < TIMEOUT_SECONDS;

        public IEnumerator Purchase(string productId)
        {
            var (asked, told) = (new Reply<Service.Purchase.Response>(), new Reply<Service.PurchaseList.Response>());
            new Service.Purchase(productId).Ask(asked.Take);
            while (!asked.IsHere && IsInTime) yield return null;
            waitingPaymentId = asked.Answer?.PaymentId;
            if (!asked.IsHere)
            {
                // The answer was lost; the payment may be there all the same.
                new Service.PurchaseList().Ask(told.Take);
                while (!told.IsHere && Clock.UnscaledNow - began < 2 * TIMEOUT_SECONDS) yield return null;
                waitingPaymentId = Array.Find(told.Answer?.Infos ?? [], info => info.ProductId == productId)?.PaymentId;
            }
            if (string.IsNullOrEmpty(waitingPaymentId))
            {
                handler.OnPurchaseResult(asked.Answer?.Refusal switch
                {
                    "insufficient_balances" => ResultCode.InsufficientBalances,
                    "already_owned" => ResultCode.AlreadyOwned,
                    _ => ResultCode.Failed,
                }, null);
                yield break;
            }
            yield return Settle();
            if (paymentStatus == Service.PurchaseUpdate.Ok) Fulfil([waitingPaymentId]);
            else handler.OnPurchaseResult(ResultCode.Failed, null);
        }

        /// <summary>Has all payments credited that were settled and never delivered.</summary>
        public IEnumerator Resume()
        {
            var (told, states) = (new Reply<Service.PurchaseList.Response>(), new Reply<Service.PurchaseUpdate.Response>());
            new Service.PurchaseList().Ask(told.Take);
            while (!told.IsHere && IsInTime) yield return null;
            if (told.Answer?.Infos is not { Length: > 0 } open) yield break;
            new Service.PurchaseUpdate(Array.ConvertAll(open, static info => info.PaymentId)).Ask(states.Take);
            while (!states.IsHere && IsInTime) yield return null;
            string[] settled = [.. (states.Answer?.Results ?? []).Where(static payment => payment.Status == Service.PurchaseUpdate.Ok).Select(static payment => payment.PaymentId)];
            // A purchase that has begun meanwhile delivers its own, and must not hear of another's.
            if (settled.Length > 0 && !handler.isProcessing) Fulfil(settled);
        }

        private IEnumerator Settle()
        {
            float since = Clock.UnscaledNow;
            do
            {
                var state = new Reply<Service.PurchaseUpdate.Response>();
                new Service.PurchaseUpdate([waitingPaymentId!]).Ask(state.Take);
                while (!state.IsHere && Clock.UnscaledNow - since < TIMEOUT_SECONDS) yield return null;
                paymentStatus = state.Answer?.Results.FirstOrDefault()?.Status;
                if (paymentStatus != Service.PurchaseUpdate.Waiting) yield break;
                yield return WaitFor.Seconds(Pause);
            }
            while (Clock.UnscaledNow - since < TIMEOUT_SECONDS);
        }

        private void Fulfil(string[] payments) => new Service.Fulfillment(Auth.Session.DefaultSession?.DeviceID, payments).Ask(answer =>
            handler.OnPurchaseResult(answer == null ? ResultCode.AlreadyOwned : ResultCode.Succeeded, answer?.Result));
    }

    private sealed class Reply<T> where T : class
    {
        public T? Answer { get; private set; }
        public bool IsHere { get; private set; }

        public void Take(T? answer) => (Answer, IsHere) = (answer, true);
    }
}
