namespace VIDA;

/// <summary>Switches the canvas of the node's own object.</summary>
[NodeType("Toggle/Canvas", DefaultNodeColor)]
[Pin(1, "Turn On", PinTypes.Input)]
[Pin(2, "Turn Off", PinTypes.Input)]
[Pin(0, "Out", PinTypes.Output)]
public class FlowNode_ToggleCanvas : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID is not (1 or 2)) return;
        if (this.Get<Canvas>() is { } canvas) CanvasStack.Switch(canvas, pinID == 1);
        ActivateOutputLinks(0);
    }
}
