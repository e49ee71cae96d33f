/*
 * On input 100, activates the FlowNode_LocalEvent nodes of the same name on its object and below,
 * then fires output 1. The search is a static method, so code without such a node can raise a
 * local event too.
 */
namespace VIDA;

/// <summary>Raises an event for the graphs on this object and below it.</summary>
[NodeType("Event/TriggerLocalEvent", DefaultNodeColor)]
[Pin(100, "Trigger", PinTypes.Input, 0)]
[Pin(1, "Triggered", PinTypes.Output, 2)]
public class FlowNode_TriggerLocalEvent : FlowNode
{
    public string EventName = "";

    public override string[] GetInfoLines() => string.IsNullOrEmpty(EventName) ? base.GetInfoLines() : [$"Event is [{EventName}]"];

    public override void OnActivate(int pinID)
    {
        if (pinID != 100 || string.IsNullOrEmpty(EventName)) return;
        TriggerLocalEvent(this, EventName);
        ActivateOutputLinks(1);
    }

    public static void TriggerLocalEvent(Component caller, string eventName)
    {
        // The search includes inactive objects, and the test drops them. It is made just before
        // each activation, so a node that an earlier one switched off is passed over. The -1 is no
        // real pin: the event node ignores the number.
        foreach (var node in caller.AllInChildren<FlowNode_LocalEvent>(inactive: true))
            if (node && node.GameObject.ActiveInHierarchy && node.EventName == eventName) node.Activate(-1);
    }
}
