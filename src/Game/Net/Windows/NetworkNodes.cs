namespace VIDA;

/// <summary>Shows the busy indicator until it is told to end or goes away.</summary>
[NodeType("Network/NetworkIndicator", DefaultNodeColor)]
[Pin(0, "Destroy", PinTypes.Input)]
[Pin(5, "Create", PinTypes.Input)]
[Pin(10, "OnDestroy", PinTypes.Output)]
[Pin(20, "OnCreate", PinTypes.Output)]
public class FlowNode_NetworkIndicator : FlowNode
{
    private static readonly HashSet<FlowNode_NetworkIndicator> mInstances = [];

    public static bool NeedDisplay() => mInstances.Count > 0;

    public override void OnActivate(int pinID)
    {
        if (pinID == 5)
        {
            mInstances.Add(this);
            ActivateOutputLinks(20);
        }
        else if (pinID == 0)
        {
            mInstances.Remove(this);
            ActivateOutputLinks(10);
        }
    }

    protected override void OnDestroy()
    {
        mInstances.Remove(this);
        base.OnDestroy();
    }
}

[NodeType("Common/NetworkRetryWindow", DefaultNodeColor)]
[Pin(0, "Create", PinTypes.Input)]
public class FlowNode_NetworkRetryWindow : FlowNode
{
    public GameObject Window;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0 && Window) Objects.Copy(Window);
    }
}

/// <summary>Holds all requests back, or lets them go again.</summary>
[NodeType("Network/SetBusy", DefaultNodeColor)]
[Pin(0, "Set", PinTypes.Input)]
[Pin(1, "Reset", PinTypes.Input, 1)]
[Pin(100, "Output", PinTypes.Output, 100)]
public class FlowNode_NetworkSetBusy : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID is 0 or 1)
        {
            Network.IsForceBusy = pinID == 0;
            DebugUtility.LogError(pinID == 0 ? "Set Busy" : "Reset Busy");
        }
        ActivateOutputLinks(100);
    }
}
