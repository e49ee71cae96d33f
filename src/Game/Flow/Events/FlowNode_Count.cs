/*
 * Counts activations in mCount and fires on the one that reaches Count.
 */
namespace VIDA;

/// <summary>Fires when it has been activated so many times.</summary>
[NodeType("Common/Count", DefaultNodeColor)]
[Pin(PIN_IN_COUNT_UP, "Count Up", PinTypes.Input, 1)]
[Pin(PIN_IN_RESET, "Reset", PinTypes.Input, 2)]
[Pin(PIN_OUT_FINISHED, "Finished", PinTypes.Output, 100)]
public class FlowNode_Count : FlowNode
{
    public const int PIN_IN_COUNT_UP = 1, PIN_IN_RESET = 2, PIN_OUT_FINISHED = 100;

    public int Count = 1;
    public bool AutoReset;
    private int mCount;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_RESET) mCount = 0;
        // Compares for equality: with Count 3 the third activation fires, the fourth doesn't.
        if (pinID != PIN_IN_COUNT_UP || ++mCount != Count) return;
        // Reset before firing, so activations that loop back through the graph count from zero.
        if (AutoReset) mCount = 0;
        ActivateOutputLinks(PIN_OUT_FINISHED);
    }
}
