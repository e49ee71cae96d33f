namespace VIDA;

[NodeType("Toggle/BlocksRaycasts", DefaultNodeColor)]
[Pin(10, "Disable", PinTypes.Input)]
[Pin(11, "Enable", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_ToggleBlocksRaycasts : FlowNodePersistent
{
    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is 10 or 11 && Target.OrNull()?.Get<CanvasGroup>() is { } group) group.BlocksRaycasts = pinID == 11;
        ActivateOutputLinks(1);
    }
}
