namespace VIDA;

[NodeType("Toggle/CanvasGroup", DefaultNodeColor)]
[Pin(1, "Turn On Block Raycasts", PinTypes.Input)]
[Pin(2, "Turn Off Block Raycasts", PinTypes.Input)]
[Pin(3, "Show", PinTypes.Input)]
[Pin(4, "Hide", PinTypes.Input)]
[Pin(5, "Turn On interactive", PinTypes.Input)]
[Pin(6, "Turn Off interactive", PinTypes.Input)]
[Pin(0, "Out", PinTypes.Output)]
public class FlowNode_ToggleCanvasGroup : FlowNode
{
    public CanvasGroup? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is < 1 or > 6) return;
        if (Target.OrNull() is { } group)
        {
            bool on = pinID % 2 == 1;
            if (pinID <= 2) group.BlocksRaycasts = on;
            else if (pinID <= 4) group.Alpha = on ? 1 : 0;
            else group.Interactable = on;
        }
        ActivateOutputLinks(0);
    }
}
