namespace VIDA;

/// <summary>Enters the graph when its object appears or disappears.</summary>
[NodeType("Event/OnEnable", ListenerNodeColor)]
[Pin(PIN_OUT_ENABLED, "Enable - Output", PinTypes.Output)]
[Pin(PIN_OUT_DISABLED, "Disable - Output", PinTypes.Output)]
public class FlowNode_OnEnable : FlowNodePersistent
{
    public const int PIN_OUT_ENABLED = 1, PIN_OUT_DISABLED = 2;

    public override void OnActivate(int pinID)
    {
    }

    protected override void OnEnable() => ActivateOutputLinks(PIN_OUT_ENABLED);

    protected override void OnDisable() => ActivateOutputLinks(PIN_OUT_DISABLED);
}
