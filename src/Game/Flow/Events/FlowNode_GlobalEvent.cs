/*
 * Listens to GlobalEvent under EventName from Awake until OnDestroy and fires output 1 each time
 * that name is raised. Its input pins do nothing.
 */
namespace VIDA;

/// <summary>Enters the graph when an event of that name is raised anywhere.</summary>
[NodeType("Event/GlobalEvent", ListenerNodeColor)]
[Pin(1, "Triggered", PinTypes.Output, 0)]
public class FlowNode_GlobalEvent : FlowNodePersistent
{
    public string EventName = "";
    private string mRegisteredEventName = "";

    public override void OnActivate(int pinID)
    {
    }

    public override string[] GetInfoLines() => string.IsNullOrEmpty(EventName) ? base.GetInfoLines() : [$"Event is [{EventName}]"];

    public override string ToString() => $"[FlowNode_GlobalEvent]: {EventName}|{mRegisteredEventName}";

    protected override void Awake()
    {
        base.Awake();
        if (string.IsNullOrEmpty(EventName)) return;
        // Remembered apart from EventName, which is public and may change: removal must use the
        // name under which the callback was added. It stays empty if nothing was registered.
        mRegisteredEventName = EventName;
        GlobalEvent.AddListener(EventName, OnGlobalEvent);
    }

    protected override void OnDestroy()
    {
        if (mRegisteredEventName.Length > 0) GlobalEvent.RemoveListener(mRegisteredEventName, OnGlobalEvent);
        base.OnDestroy();
    }

    private void OnGlobalEvent(object? sender) => ActivateOutputLinks(1);
}
