namespace VIDA;

/// <summary>Removes all windows that lie on canvases of their own.</summary>
[NodeType("UI/DestroyCanvasAll", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input)]
[Pin(1, "Out", PinTypes.Output)]
public class FlowNode_DestroyCanvasAll : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        UIUtility.PopCanvasAll();
        ActivateOutputLinks(1);
    }
}
