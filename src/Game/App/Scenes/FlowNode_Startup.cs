namespace VIDA;

/// <summary>Sets a scene's graph going, once.</summary>
[NodeType("Event/Startup", ListenerNodeColor)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_Startup : FlowNode
{
    public override void OnActivate(int pinID)
    {
    }

    // Nodes sleep after waking, and the sleeping get no start.
    protected override void Awake()
    {
        base.Awake();
        Enabled = true;
    }

    protected override void Start()
    {
        ActivateOutputLinks(1);
        Enabled = false;
    }
}
