namespace VIDA;

[NodeType("Toggle/Interactable", DefaultNodeColor)]
[Pin(10, "Enable", PinTypes.Input)]
[Pin(11, "Disable", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_ToggleInteractable : FlowNode
{
    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is 10 or 11 && Target.OrNull()?.Get<Selectable>() is { } widget) widget.Interactable = pinID == 10;
        ActivateOutputLinks(1);
    }
}
