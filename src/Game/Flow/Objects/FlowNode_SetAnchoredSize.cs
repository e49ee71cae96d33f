namespace VIDA;

[NodeType("UI/SetAnchoredSize", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input)]
[Pin(1, "Out", PinTypes.Output)]
public class FlowNode_SetAnchoredSize : FlowNode
{
    public RectTransform? Target;
    public float TargetWidth;
    public float TargetHeight;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Target) Target!.SizeDelta = new(TargetWidth, TargetHeight);
        ActivateOutputLinks(1);
    }
}
