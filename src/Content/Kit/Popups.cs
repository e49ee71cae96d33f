namespace Content.Kit;

/// <summary>Nodes that open a window over everything else. Input <see cref="Open"/> does so, and output <see cref="Gone"/> follows when it has gone.</summary>
public static class Popups
{
    /// <summary>The outputs by which a window was closed, and by which a question was agreed to.</summary>
    public const int Closed = 200, Agreed = 201;

    public const int Open = 100, Gone = 2;

    private const int Destroy = 101;

    /// <summary>The window goes by "Closed" and by each of the other exits, which are pins from 201 on.</summary>
    public static FlowNode_GUI Popup(this EngineObject on, Func<GameObject> window, params string[] exits)
    {
        var node = on.Opens(window, [.. exits.Select(static (exit, i) => (exit, Agreed + i))]);
        for (int i = 0; i < exits.Length; i++) node.Link(Agreed + i, node, Destroy);
        return node;
    }

    /// <summary>The same for an output that opens it. Answers the window's node, whose exits lead on.</summary>
    public static FlowNode_GUI Opens(this FlowNode from, int output, Func<GameObject> window, params string[] exits) =>
        from.Link(output, from.Popup(window, exits), Open);

    /// <summary>For a window that stays open when it leaves by another exit than "Closed".</summary>
    public static FlowNode_GUI Opens(this EngineObject on, Func<GameObject> window, params (string Name, int Pin)[] more)
    {
        var node = on.Node<FlowNode_GUI>(static n => n.Modal = true).SubPins(window, [("Closed", Closed), .. more]);
        return node.Link(Closed, node, Destroy);
    }
}
