namespace VIDA;

/// <summary>Enters the graph when a toggle is switched, also by code.</summary>
[NodeType("Event/OnToggleChange", ListenerNodeColor)]
[Pin(1, "Enable", PinTypes.Output)]
[Pin(2, "Disable", PinTypes.Output)]
public class FlowNode_OnToggleChange : FlowNodePersistent
{
    public Toggle? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is 1 or 2) ActivateOutputLinks(pinID);
    }

    protected override void Start()
    {
        if (Target) Target!.Changed.Add(on => Activate(on ? 1 : 2));
        Enabled = false;
    }
}
