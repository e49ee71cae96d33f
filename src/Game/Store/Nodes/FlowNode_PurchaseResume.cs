/*
 * Asks the purchase manager to resume and waits up to five seconds for OnRequestSucceeded.
 * OnActivate resets the state and opens the connecting dialog, Note sets a flag, and Update
 * watches flag and timer, closes the dialog and leaves by Success or Failed.
 */
namespace VIDA;

/// <summary>Has the store finish what was paid for and not delivered. It fails when nothing comes, which is the usual case.</summary>
[NodeType("Payment/PurchaseResume", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0), Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10), Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 11)]
[Pin(PIN_OUT_DIALOG_OPEN, "ConnectingDialogOpen", PinTypes.Output, 100), Pin(PIN_OUT_DIALOG_CLOSE, "ConnectingDialogClose", PinTypes.Output, 101)]
public class FlowNode_PurchaseResume : FlowNode
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILED = 11, PIN_OUT_DIALOG_OPEN = 100, PIN_OUT_DIALOG_CLOSE = 101;

    /// <summary>
    /// Seconds left to wait, counted down in unscaled time.
    /// </summary>
    private float wait_time;
    private bool succeeded;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        (wait_time, succeeded, Enabled) = (5, false, true);
        StopListening();
        // Subscribed before Resume, so that a success raised during that call is noted.
        PaymentManager.Instance.OnRequestSucceeded += Note;
        Vrn.Purchase.PurchaseManager.Instance.Resume();
        OpenPurchaseMsg();
    }

    public void OpenPurchaseMsg() => ActivateOutputLinks(PIN_OUT_DIALOG_OPEN);

    public void ClosePurchaseMsg() => ActivateOutputLinks(PIN_OUT_DIALOG_CLOSE);

    protected override void Update()
    {
        // A success ends the wait at the next Update without using up the timer; at 0.1 seconds a
        // frame, a failure takes about 50 updates.
        if (!succeeded && (wait_time -= Clock.UnscaledDelta) > 0) return;
        // Stops the updates, so the outputs fire once per request.
        Enabled = false;
        StopListening();
        ClosePurchaseMsg();
        ActivateOutputLinks(succeeded ? PIN_OUT_SUCCESS : PIN_OUT_FAILED);
    }

    protected override void OnDestroy()
    {
        StopListening();
        base.OnDestroy();
    }

    /// <summary>
    /// Only sets the flag. Leaving from here could close the dialog before OnActivate has opened
    /// it.
    /// </summary>
    private void Note() => succeeded = true;

    private void StopListening() => PaymentManager.GetInstanceIfInitialized()?.OnRequestSucceeded -= Note;
}
