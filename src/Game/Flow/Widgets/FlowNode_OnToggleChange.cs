namespace VIDA;

/// <summary>Enters the graph when a toggle is switched, also by code.</summary>
[NodeType("Event/OnToggleChange", ListenerNodeColor)]
[Pin(PIN_OUT_ON, "Enable", PinTypes.Output)]
[Pin(PIN_OUT_OFF, "Disable", PinTypes.Output)]
public class FlowNode_OnToggleChange : FlowNodePersistent
{
    public const int PIN_OUT_ON = 1, PIN_OUT_OFF = 2;

    public Toggle? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_OUT_ON or PIN_OUT_OFF) ActivateOutputLinks(pinID);
    }

    protected override void Start()
    {
        if (Target) Target!.Changed.Add(on => Activate(on ? PIN_OUT_ON : PIN_OUT_OFF));
        Enabled = false;
    }
}
