namespace VIDA;

[NodeType("UI/SetAnchoredPosition", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input)]
[Pin(1, "Out", PinTypes.Output)]
public class FlowNode_SetAnchoredPosition : FlowNode
{
    public RectTransform? Target;
    public Vector2 TargetPosition;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Target) Target!.AnchoredPosition = TargetPosition;
        ActivateOutputLinks(1);
    }
}
