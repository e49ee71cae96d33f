namespace VIDA;

/// <summary>Enters the graph when an event of that name is raised on this object or above it.</summary>
[NodeType("Event/LocalEvent", ListenerNodeColor)]
[Pin(1, "Triggered", PinTypes.Output, 0)]
public class FlowNode_LocalEvent : FlowNode
{
    public string EventName = "";

    public override void OnActivate(int pinID) => ActivateOutputLinks(1);

    public override string ToString() => "[FlowNode_LocalEvent]: " + EventName;
}
