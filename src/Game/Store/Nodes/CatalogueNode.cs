using System.Collections;

namespace VIDA;

/// <summary>Fetches a list of what is sold, and hands it to the payment manager. A country where nothing is sold is no failure.</summary>
public abstract class CatalogueNode<TBody> : RequestNode<TBody> where TBody : class, new()
{
    private const float Patience = 20;

    protected static PaymentManager Payment => PaymentManager.Instance;

    protected virtual (int Success, int Failure) Ends => (1, 2);

    /// <summary>The node may end.</summary>
    protected abstract bool IsSetUp { get; }

    protected abstract bool HandOver(TBody? body);

    protected override void Take(TBody body) => Keep(body);

    protected override Action On(Network.EErrCode code) => code != Network.EErrCode.ProductCountryBan ? OnFailed : () =>
    {
        Forget();
        Keep(null);
        Done(Outcome);
    };

    protected override void Done(int pin)
    {
        if (pin == Ends.Success && !IsOffline) StartTask(CheckPaymentInit());
        else base.Done(pin);
    }

    private void Keep(TBody? body)
    {
        GlobalVars.IAPBan = body == null;
        if (!HandOver(body)) Outcome = Ends.Failure;
    }

    private IEnumerator CheckPaymentInit()
    {
        float waited = 0;
        do yield return null;
        while (!IsSetUp && !GlobalVars.IAPBan && (waited += Clock.UnscaledDelta) < Patience);
        Finish(waited < Patience ? Ends.Success : Ends.Failure);
    }
}
