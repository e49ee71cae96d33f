namespace VIDA;

/// <summary>Goes on when a party changed behind the screens' back.</summary>
[NodeType("Event/OnPartyChange", ListenerNodeColor)]
[Pin(1, "On", PinTypes.Output, 1)]
public class FlowNode_OnPartyChange : FlowNodePersistent
{
    public static void Raise()
    {
        foreach (var node in Objects.All<FlowNode_OnPartyChange>()) node.ActivateOutputLinks(1);
    }

    public override void OnActivate(int pinID)
    {
    }
}
