namespace VIDA;

/// <summary>Has the store finish what was paid for and not delivered. It fails when nothing comes, which is the usual case.</summary>
[NodeType("Payment/PurchaseResume", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(10, "Success", PinTypes.Output, 10), Pin(11, "Failed", PinTypes.Output, 11)]
[Pin(100, "ConnectingDialogOpen", PinTypes.Output, 100), Pin(101, "ConnectingDialogClose", PinTypes.Output, 101)]
public class FlowNode_PurchaseResume : FlowNode
{
    private float wait_time;
    private bool succeeded;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        (wait_time, succeeded, Enabled) = (5, false, true);
        StopListening();
        PaymentManager.Instance.OnRequestSucceeded += Note;
        Vrn.Purchase.PurchaseManager.Instance.Resume();
        OpenPurchaseMsg();
    }

    public void OpenPurchaseMsg() => ActivateOutputLinks(100);

    public void ClosePurchaseMsg() => ActivateOutputLinks(101);

    protected override void Update()
    {
        if (!succeeded && (wait_time -= Clock.UnscaledDelta) > 0) return;
        Enabled = false;
        StopListening();
        ClosePurchaseMsg();
        ActivateOutputLinks(succeeded ? 10 : 11);
    }

    protected override void OnDestroy()
    {
        StopListening();
        base.OnDestroy();
    }

    private void Note() => succeeded = true;

    private void StopListening() => PaymentManager.GetInstanceIfInitialized()?.OnRequestSucceeded -= Note;
}
