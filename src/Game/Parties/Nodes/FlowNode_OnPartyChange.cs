namespace VIDA;

/// <summary>Goes on when a party changed behind the screens' back.</summary>
[NodeType("Event/OnPartyChange", ListenerNodeColor)]
[Pin(1, "On", PinTypes.Output, 1)]
public class FlowNode_OnPartyChange : FlowNodeEvent<FlowNode_OnPartyChange>;
