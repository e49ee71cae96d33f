/*
 * Invokes what is bound to Action when input 0 is activated and then fires output 1, so linked
 * nodes run after the bound methods.
 */
namespace VIDA;

/// <summary>Calls bound methods.</summary>
[NodeType("Event/TriggerAction", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input, 0)]
[Pin(1, "Out", PinTypes.Output, 1)]
public class FlowNode_TriggerAction : FlowNode
{
    public BoundEvent Action = new();

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        Action.Invoke();
        ActivateOutputLinks(1);
    }
}
