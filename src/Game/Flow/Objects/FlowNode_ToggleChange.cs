namespace VIDA;

[NodeType("Event/ToggleChange", DefaultNodeColor)]
[Pin(PIN_IN_ON, "enable", PinTypes.Input)]
[Pin(PIN_IN_OFF, "disable", PinTypes.Input)]
public class FlowNode_ToggleChange : FlowNode
{
    public const int PIN_IN_ON = 1, PIN_IN_OFF = 2;

    public Toggle? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_ON or PIN_IN_OFF && Target.OrNull() is { } toggle) toggle.IsOn = pinID == PIN_IN_ON;
    }
}
