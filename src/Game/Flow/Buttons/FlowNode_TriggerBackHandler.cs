/*
 * Hands pin 1 over to BackHandler.Invoke, then fires output 2 whether or not a button was pressed.
 */
namespace VIDA;

/// <summary>Goes back as the back key does.</summary>
[NodeType("Event/TriggerBackHandler", DefaultNodeColor)]
[Pin(1, "Trigger", PinTypes.Input)]
[Pin(2, "Triggered", PinTypes.Output)]
public class FlowNode_TriggerBackHandler : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        BackHandler.Invoke();
        ActivateOutputLinks(2);
    }
}
