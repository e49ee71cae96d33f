/*
 * Sends a named event with its value to the listeners, as a touched button would.
 */
namespace VIDA;

/// <summary>Raises a button's event from a graph.</summary>
[NodeType("Event/TriggerButtonEvent", DefaultNodeColor)]
[Pin(100, "Trigger", PinTypes.Input)]
[Pin(1, "Triggered", PinTypes.Output)]
public class FlowNode_TriggerButtonEvent : FlowNode
{
    public bool Force;
    public string EventName = "";
    public SerializeValue Value = new();

    public override void OnActivate(int pinID)
    {
        if (pinID != 100 || string.IsNullOrEmpty(EventName)) return;
        // Forced events are heard while buttons are locked; others are then dropped, but the
        // output fires all the same.
        if (Force) ButtonEvent.ForceInvoke(EventName, Value);
        else ButtonEvent.Invoke(EventName, Value);
        ActivateOutputLinks(1);
    }
}
