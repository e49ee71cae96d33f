namespace VIDA;

[NodeType("UI/ImageArrayChangeIndex", DefaultNodeColor)]
[Pin(0, "Set", PinTypes.Input)]
[Pin(10, "Out", PinTypes.Output)]
public class FlowNode_ImageArrayChangeIndex : FlowNode
{
    public int Index;

    /// <summary>The node's own object if none is set.</summary>
    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        if ((Target.OrNull() ?? GameObject).Get<ImageArray>() is { } image) image.ImageIndex = Index;
        ActivateOutputLinks(10);
    }
}
