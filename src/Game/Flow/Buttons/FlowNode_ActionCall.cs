namespace VIDA;

/// <summary>Makes an <see cref="ActionCall"/> call its methods.</summary>
[NodeType("UI/ActionCall", DefaultNodeColor)]
[Pin(10, "Input", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_ActionCall : FlowNode
{
    /// <summary>The node's own object if none is set.</summary>
    public GameObject? Target;
    public ActionCall.EventType EventType;
    public SerializeValueList Value = new();

    public override void OnActivate(int pinID)
    {
        (Target.OrNull() ?? GameObject).Get<ActionCall>()?.Invoke(EventType, Value);
        ActivateOutputLinks(1);
    }
}
