namespace VIDA;

/// <summary>Shows the busy indicator until it is told to end or goes away.</summary>
[NodeType("Network/NetworkIndicator", DefaultNodeColor)]
[Pin(PIN_IN_DESTROY, "Destroy", PinTypes.Input)]
[Pin(PIN_IN_CREATE, "Create", PinTypes.Input)]
[Pin(PIN_OUT_DESTROYED, "OnDestroy", PinTypes.Output)]
[Pin(PIN_OUT_CREATED, "OnCreate", PinTypes.Output)]
public class FlowNode_NetworkIndicator : FlowNode
{
    public const int PIN_IN_DESTROY = 0, PIN_IN_CREATE = 5, PIN_OUT_DESTROYED = 10, PIN_OUT_CREATED = 20;

    private static readonly HashSet<FlowNode_NetworkIndicator> mInstances = [];

    public static bool NeedDisplay() => mInstances.Count > 0;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CREATE)
        {
            mInstances.Add(this);
            ActivateOutputLinks(PIN_OUT_CREATED);
        }
        else if (pinID == PIN_IN_DESTROY)
        {
            mInstances.Remove(this);
            ActivateOutputLinks(PIN_OUT_DESTROYED);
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
[Pin(PIN_IN_SET, "Set", PinTypes.Input)]
[Pin(PIN_IN_RESET, "Reset", PinTypes.Input, 1)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output, 100)]
public class FlowNode_NetworkSetBusy : FlowNode
{
    public const int PIN_IN_SET = 0, PIN_IN_RESET = 1, PIN_OUT_DONE = 100;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_SET or PIN_IN_RESET)
        {
            Network.IsForceBusy = pinID == PIN_IN_SET;
            DebugUtility.LogError(pinID == PIN_IN_SET ? "Set Busy" : "Reset Busy");
        }
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
