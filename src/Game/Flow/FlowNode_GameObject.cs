namespace VIDA;

/// <summary>Stands for a screen component in a graph: its pins are those of its target.</summary>
[NodeType("Common/GameObject", DefaultNodeColor)]
public class FlowNode_GameObject : FlowNode
{
    public Component? Target;

    public override void OnActivate(int pinID)
    {
        if (Target) ((IFlowInterface)Target!).Activated(pinID);
    }

    public override Pin[] GetDynamicPins() => Target ? [.. Pin.DeclaredBy(Target!.GetType())] : base.GetDynamicPins();

    /// <summary>How a screen component fires an output: through every node above it that stands for it.</summary>
    public static void ActivateOutputLinks(Component caller, int pinID)
    {
        foreach (var node in caller.AllInParents<FlowNode_GameObject>())
            if (ReferenceEquals(node.Target, caller)) node.ActivateOutputLinks(pinID);
    }
}
