/*
 * Counts frame time after Start and fires Finished once the count reaches Timer, or at once when
 * Timer is not above zero. Being enabled is what makes the node wait: Start zeroes the count and
 * enables it, Update adds to the count, and the end or a Cancel disables it.
 */
namespace VIDA;

/// <summary>Fires some seconds later.</summary>
[NodeType("Common/Delay", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 0)]
[Pin(PIN_IN_CANCEL, "Cancel", PinTypes.Input, 1)]
[Pin(PIN_OUT_FINISHED, "Finished", PinTypes.Output, 2)]
[Pin(PIN_OUT_CANCELLED, "Cancelled", PinTypes.Output, 3)]
public class FlowNode_Delay : FlowNode
{
    public const int PIN_IN_START = 10, PIN_IN_CANCEL = 11, PIN_OUT_FINISHED = 1, PIN_OUT_CANCELLED = 2;

    public float Timer = 1;
    public bool UnscaledTime;
    private float mTimer;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CANCEL)
        {
            Enabled = false;
            // Fires even when no wait was running.
            ActivateOutputLinks(PIN_OUT_CANCELLED);
        }
        else if (pinID == PIN_IN_START && Timer > 0)
        {
            // A Start during a wait begins the count again.
            mTimer = 0;
            Enabled = true;
        }
        else if (pinID == PIN_IN_START)
        {
            ActivateOutputLinks(PIN_OUT_FINISHED);
        }
    }

    protected override void Update()
    {
        mTimer += UnscaledTime ? Clock.UnscaledDelta : Clock.Delta;
        if (mTimer < Timer) return;
        // Disabled before firing, so that a link leading back to Start can enable the node again.
        Enabled = false;
        ActivateOutputLinks(PIN_OUT_FINISHED);
    }
}
