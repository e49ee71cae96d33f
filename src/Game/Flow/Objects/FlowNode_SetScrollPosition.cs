namespace VIDA;

[NodeType("UI/SetScrollPosition", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input)]
[Pin(1, "Out", PinTypes.Output)]
public class FlowNode_SetScrollPosition : FlowNode
{
    public ScrollView? ScrollRect;
    public Vector2 NormalizedPosition;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (ScrollRect) ScrollRect!.NormalizedPosition = NormalizedPosition;
        ActivateOutputLinks(1);
    }
}
