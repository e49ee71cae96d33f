namespace VIDA;

/// <summary>Enters the graph when its object appears or disappears.</summary>
[NodeType("Event/OnEnable", ListenerNodeColor)]
[Pin(1, "Enable - Output", PinTypes.Output)]
[Pin(2, "Disable - Output", PinTypes.Output)]
public class FlowNode_OnEnable : FlowNodePersistent
{
    public override void OnActivate(int pinID)
    {
    }

    protected override void OnEnable() => ActivateOutputLinks(1);

    protected override void OnDisable() => ActivateOutputLinks(2);
}
