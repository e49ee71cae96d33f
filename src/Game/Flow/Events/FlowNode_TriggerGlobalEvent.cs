/*
 * Raises the global event EventName on input 100, passing itself as the sender, then fires output
 * 1. The listeners have run by then, because raising is a direct call. With an empty name it does
 * neither.
 */
namespace VIDA;

[NodeType("Event/TriggerGlobalEvent", DefaultNodeColor)]
[Pin(100, "Trigger", PinTypes.Input, 0)]
[Pin(1, "Triggered", PinTypes.Output, 2)]
public class FlowNode_TriggerGlobalEvent : FlowNode
{
    public string EventName = "";

    public override string[] GetInfoLines() => string.IsNullOrEmpty(EventName) ? base.GetInfoLines() : [$"Event is [{EventName}]"];

    public override void OnActivate(int pinID)
    {
        if (pinID != 100 || string.IsNullOrEmpty(EventName)) return;
        GlobalEvent.Invoke(EventName, this);
        ActivateOutputLinks(1);
    }
}
