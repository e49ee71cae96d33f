using System.Reflection;

namespace Content.Tool;

/// <summary>
/// Builds flow graphs. All receivers may be an object or one of its components; nodes go to that object. <c>Link</c> answers
/// the node that it leads to, so that a chain reads as one line.
/// </summary>
public static class Graph
{
    /// <summary>Adds a node and fills it.</summary>
    public static T Node<T>(this EngineObject on, Action<T>? fill = null) where T : FlowNode
    {
        var node = ObjectOf(on).Add<T>();
        fill?.Invoke(node);
        return node;
    }

    /// <summary>Leads from an output of this node to an input of another.</summary>
    public static T Link<T>(this FlowNode from, int output, T to, int input) where T : FlowNode
    {
        from.OutputLinks = [.. from.OutputLinks, new FlowNode.Link { Dest = to, SrcPinID = output, DestPinID = input }];
        return to;
    }

    /// <summary>The node that stands for a screen's own component.</summary>
    public static FlowNode_GameObject Pins(this Component screen) =>
        Existing<FlowNode_GameObject>(screen, n => n.Target == screen) ?? screen.Node<FlowNode_GameObject>(n => n.Target = screen);

    private static T? Existing<T>(EngineObject on, Func<T, bool> match) where T : FlowNode =>
        ObjectOf(on).GetAll<T>().FirstOrDefault(match);

    private static GameObject ObjectOf(EngineObject on) => on as GameObject ?? ((Component)on).GameObject;
}
