namespace VIDA;

[NodeType("Toggle/BlocksRaycasts", DefaultNodeColor)]
[Pin(PIN_IN_DISABLE, "Disable", PinTypes.Input)]
[Pin(PIN_IN_ENABLE, "Enable", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
public class FlowNode_ToggleBlocksRaycasts : FlowNodePersistent
{
    public const int PIN_IN_DISABLE = 10, PIN_IN_ENABLE = 11, PIN_OUT_DONE = 1;

    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_DISABLE or PIN_IN_ENABLE && Target.OrNull()?.Get<CanvasGroup>() is { } group) group.BlocksRaycasts = pinID == PIN_IN_ENABLE;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
