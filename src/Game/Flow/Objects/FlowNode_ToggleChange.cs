namespace VIDA;

[NodeType("Event/ToggleChange", DefaultNodeColor)]
[Pin(1, "enable", PinTypes.Input)]
[Pin(2, "disable", PinTypes.Input)]
public class FlowNode_ToggleChange : FlowNode
{
    public Toggle? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is 1 or 2 && Target.OrNull() is { } toggle) toggle.IsOn = pinID == 1;
    }
}
