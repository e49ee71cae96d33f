namespace VIDA;

/// <summary>Fires when it has been activated so many times.</summary>
[NodeType("Common/Count", DefaultNodeColor)]
[Pin(1, "Count Up", PinTypes.Input, 1)]
[Pin(2, "Reset", PinTypes.Input, 2)]
[Pin(100, "Finished", PinTypes.Output, 100)]
public class FlowNode_Count : FlowNode
{
    public int Count = 1;
    public bool AutoReset;
    private int mCount;

    public override void OnActivate(int pinID)
    {
        if (pinID == 2) mCount = 0;
        if (pinID != 1 || ++mCount != Count) return;
        if (AutoReset) mCount = 0;
        ActivateOutputLinks(100);
    }
}
