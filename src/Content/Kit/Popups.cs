namespace Content.Kit;

/// <summary>Nodes that open a window over everything else. Input "Create" does so, and output "Destroyed" follows when it has gone.</summary>
public static class Popups
{
    /// <summary>The window goes by "Closed" and by each of the other exits.</summary>
    public static FlowNode_GUI Popup(this EngineObject on, Func<GameObject> window, params string[] exits) =>
        on.Node<FlowNode_GUI>(static n => n.Modal = true).GoesBy(window, ["Closed", .. exits]);

    /// <summary>The same for an output that opens it. Answers the window's node, whose exits lead on.</summary>
    public static FlowNode_GUI Opens(this FlowNode from, PinRef output, Func<GameObject> window, params string[] exits) =>
        from.Link(output, from.Popup(window, exits), "Create");

    /// <summary>For a window that no exit closes: it goes by itself, or when the graph says so. Its pins are entries and exits.</summary>
    public static FlowNode_GUI Opener(this EngineObject on, Func<GameObject> window, params string[] pins) =>
        on.Node<FlowNode_GUI>(static n => n.Modal = true).SubPins(window, pins);

    /// <summary>Tells a node which window it opens, and by which exits that goes.</summary>
    public static T GoesBy<T>(this T node, Func<GameObject> window, params string[] exits) where T : FlowNode_GUI
    {
        node.SubPins(window, exits);
        foreach (string exit in exits) node.Link(exit, node, "Destroy");
        return node;
    }

    /// <summary>A node that opens a window and hands it the values of the screen that it is on. Every exit closes the window.</summary>
    public static FlowNode_GUIEx PopupWithValues(this Component on, Func<GameObject> template, params string[] exits) =>
        on.Node<FlowNode_GUIEx>(n => (n.Modal, n.m_Type, n.m_Object) = (true, FlowNode_GUIEx.ValueType.RefObject, on.Values())).GoesBy(template, ["Closed", .. exits]);

    /// <summary>What a window was handed, and hands on.</summary>
    public static SerializeValueBehaviour Values(this Component of) => of.GameObject.RequireComponent<SerializeValueBehaviour>();
}
