namespace VIDA;

/// <summary>A node that hears one kind of event of the program. Code raises it for all nodes of that kind at once.</summary>
public abstract class FlowNodeEvent<T> : FlowNode where T : FlowNodeEvent<T>
{
    private const int PIN_RAISED = -1;

    private static readonly List<FlowNodeEvent<T>> Nodes = [];

    internal static void Invoke()
    {
        foreach (var node in Nodes.ToArray())
            if (node) node.Activate(PIN_RAISED);
    }

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_RAISED) ActivateOutputLinks(1);
    }

    protected override void Awake()
    {
        base.Awake();
        Nodes.Add(this);
    }

    protected override void OnDestroy()
    {
        Nodes.Remove(this);
        base.OnDestroy();
    }
}
