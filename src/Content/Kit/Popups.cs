namespace Content.Kit;

/// <summary>Nodes that open a window over everything else: input 100 opens it, and output 2 follows when it has gone.</summary>
internal static class Popups
{
    private const int Destroy = 101, Closed = 200;

    /// <summary>The window goes by its exit "Closed"; its other entries and exits leave it open.</summary>
    public static FlowNode_GUI Opens(this EngineObject on, Func<GameObject> window, params (string Name, int Pin)[] more)
    {
        var node = on.Node<FlowNode_GUI>(static n => n.Modal = true).SubPins(window, [("Closed", Closed), .. more]);
        return node.Link(Closed, node, Destroy);
    }

    /// <summary>The window goes by "Closed" and by each of the other exits, which are pins from 201 on.</summary>
    public static FlowNode_GUI Popup(this EngineObject on, Func<GameObject> window, params string[] exits)
    {
        var node = on.Opens(window, [.. exits.Select(static (exit, i) => (exit, Closed + 1 + i))]);
        for (int i = 1; i <= exits.Length; i++) node.Link(Closed + i, node, Destroy);
        return node;
    }
}
