using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("Payment/RequestPurchase", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(200, "Error", PinTypes.Output, 200)]
[Pin(201, "AlreadyOwn", PinTypes.Output, 201), Pin(202, "Deferred", PinTypes.Output, 202), Pin(203, "Cancel", PinTypes.Output, 203)]
[Pin(204, "InsufficientBalances", PinTypes.Output, 204), Pin(205, "OverLimited", PinTypes.Output, 205)]
[Pin(206, "NeedBirthday", PinTypes.Output, 206), Pin(207, "Pending", PinTypes.Output, 207)]
public class FlowNode_PaymentRequestPurchase : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        StopListening();
        PaymentManager.Instance.OnRequestPurchase += End;
        PaymentManager.Instance.RequestPurchase(GlobalVars.SelectedProductID ?? "");
    }

    protected override void OnDestroy()
    {
        StopListening();
        base.OnDestroy();
    }

    private void StopListening() => PaymentManager.GetInstanceIfInitialized()?.OnRequestPurchase -= End;

    private void End(ERequestPurchaseResult result)
    {
        var (pin, status) = result switch
        {
            ERequestPurchaseResult.SUCCESS => (100, "Success"),
            ERequestPurchaseResult.ALREADY_OWN => (201, "Alreadyown"),
            ERequestPurchaseResult.DEFERRED => (202, "Deferred"),
            ERequestPurchaseResult.NONE or ERequestPurchaseResult.CANCEL => (203, "Cancel"),
            ERequestPurchaseResult.INSUFFICIENT_BALANCES => (204, "Insufficient Balances"),
            ERequestPurchaseResult.OVER_LIMITED => (205, "Over Limited"),
            ERequestPurchaseResult.NEED_BIRTHDAY => (206, "Need Birthday"),
            ERequestPurchaseResult.PENDING => (207, "Pending"),
            _ => (200, "Error"),
        };
        DebugUtility.LogWarning("RequestPurchase " + status.ToLowerInvariant());
        FlowNode_SendLogMessage.PurchaseFlow(GlobalVars.SelectedProductID, "PaymentRequestPurchase", status);
        StopListening();
        ActivateOutputLinks(pin);
    }
}
