namespace VIDA;

[NodeType("Toggle/Interactable", DefaultNodeColor)]
[Pin(PIN_IN_ENABLE, "Enable", PinTypes.Input)]
[Pin(PIN_IN_DISABLE, "Disable", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
public class FlowNode_ToggleInteractable : FlowNode
{
    public const int PIN_IN_ENABLE = 10, PIN_IN_DISABLE = 11, PIN_OUT_DONE = 1;

    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_ENABLE or PIN_IN_DISABLE && Target.OrNull()?.Get<Selectable>() is { } widget) widget.Interactable = pinID == PIN_IN_ENABLE;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
