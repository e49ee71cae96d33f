namespace VIDA;

/// <summary>Opens a screen of the kiln on the top object of its scene, never on a canvas of its own.</summary>
[NodeType("Gacha/GUI", DefaultNodeColor)]
public class FlowNode_GUIGacha : FlowNode_GUI
{
    protected override void OnInstanceCreate()
    {
        var top = mInstance!.Transform;
        while (top.Parent is { } parent) top = parent;
        if (top != mInstance.Transform) mInstance.Transform.SetParent(top, keepWorld: false);
        Watch();
    }
}
