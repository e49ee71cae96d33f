namespace VIDA;

/// <summary>Enters the graph when its object is destroyed.</summary>
[NodeType("Event/OnDestroy", ListenerNodeColor)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_OnDestroy : FlowNodePersistent
{
    public override void OnActivate(int pinID)
    {
    }

    protected override void OnDestroy()
    {
        ActivateOutputLinks(1);
        base.OnDestroy();
    }
}
