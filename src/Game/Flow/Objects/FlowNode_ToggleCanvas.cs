namespace VIDA;

/// <summary>Switches the canvas of the node's own object.</summary>
[NodeType("Toggle/Canvas", DefaultNodeColor)]
[Pin(PIN_IN_ON, "Turn On", PinTypes.Input)]
[Pin(PIN_IN_OFF, "Turn Off", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output)]
public class FlowNode_ToggleCanvas : FlowNode
{
    public const int PIN_IN_ON = 1, PIN_IN_OFF = 2, PIN_OUT_DONE = 0;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_IN_ON or PIN_IN_OFF)) return;
        if (this.Get<Canvas>() is { } canvas) CanvasStack.Switch(canvas, pinID == PIN_IN_ON);
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
