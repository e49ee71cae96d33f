/*
 * Starts the purchase of the selected product and turns its result into one of nine output pins.
 * OnActivate subscribes End to OnRequestPurchase and then makes the request; End maps the result,
 * logs it, unsubscribes and leaves. OnDestroy also unsubscribes, so a destroyed node isn't called
 * back.
 */
using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("Payment/RequestPurchase", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 0), Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 100), Pin(PIN_OUT_ERROR, "Error", PinTypes.Output, 200)]
[Pin(PIN_OUT_ALREADY_OWN, "AlreadyOwn", PinTypes.Output, 201), Pin(PIN_OUT_DEFERRED, "Deferred", PinTypes.Output, 202), Pin(PIN_OUT_CANCEL, "Cancel", PinTypes.Output, 203)]
[Pin(PIN_OUT_BALANCE_SHORT, "InsufficientBalances", PinTypes.Output, 204), Pin(PIN_OUT_OVER_LIMIT, "OverLimited", PinTypes.Output, 205)]
[Pin(PIN_OUT_NEED_BIRTHDAY, "NeedBirthday", PinTypes.Output, 206), Pin(PIN_OUT_PENDING, "Pending", PinTypes.Output, 207)]
public class FlowNode_PaymentRequestPurchase : FlowNode
{
    public const int PIN_IN_START = 0;
    public const int PIN_OUT_SUCCESS = 100, PIN_OUT_ERROR = 200, PIN_OUT_ALREADY_OWN = 201, PIN_OUT_DEFERRED = 202, PIN_OUT_CANCEL = 203;
    public const int PIN_OUT_BALANCE_SHORT = 204, PIN_OUT_OVER_LIMIT = 205, PIN_OUT_NEED_BIRTHDAY = 206, PIN_OUT_PENDING = 207;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        // Drops a handler left from an earlier Start, so that one result can't run End twice.
        StopListening();
        // Subscribing comes before the request, so a result raised during the call itself is still
        // received.
        PaymentManager.Instance.OnRequestPurchase += End;
        PaymentManager.Instance.RequestPurchase(GlobalVars.SelectedProductID ?? "");
    }

    protected override void OnDestroy()
    {
        StopListening();
        base.OnDestroy();
    }

    /// <summary>
    /// The manager may be null here, in which case there is nothing to unsubscribe from.
    /// </summary>
    private void StopListening() => PaymentManager.GetInstanceIfInitialized()?.OnRequestPurchase -= End;

    private void End(ERequestPurchaseResult result)
    {
        // NONE shares the Cancel exit, and a result not listed here becomes an error.
        // OVER_LIMITED, for example, gives pin 205 and "Over Limited".
        var (pin, status) = result switch
        {
            ERequestPurchaseResult.SUCCESS => (PIN_OUT_SUCCESS, "Success"),
            ERequestPurchaseResult.ALREADY_OWN => (PIN_OUT_ALREADY_OWN, "Alreadyown"),
            ERequestPurchaseResult.DEFERRED => (PIN_OUT_DEFERRED, "Deferred"),
            ERequestPurchaseResult.NONE or ERequestPurchaseResult.CANCEL => (PIN_OUT_CANCEL, "Cancel"),
            ERequestPurchaseResult.INSUFFICIENT_BALANCES => (PIN_OUT_BALANCE_SHORT, "Insufficient Balances"),
            ERequestPurchaseResult.OVER_LIMITED => (PIN_OUT_OVER_LIMIT, "Over Limited"),
            ERequestPurchaseResult.NEED_BIRTHDAY => (PIN_OUT_NEED_BIRTHDAY, "Need Birthday"),
            ERequestPurchaseResult.PENDING => (PIN_OUT_PENDING, "Pending"),
            _ => (PIN_OUT_ERROR, "Error"),
        };
        DebugUtility.LogWarning("RequestPurchase " + status.ToLowerInvariant());
        FlowNode_SendLogMessage.PurchaseFlow(GlobalVars.SelectedProductID, "PaymentRequestPurchase", status);
        // Must come before the output fires: a linked node may lead back to Start, and
        // unsubscribing afterwards would remove the new handler.
        StopListening();
        ActivateOutputLinks(pin);
    }
}
