namespace VIDA;

/// <summary>Brings a button's event into the graph.</summary>
[NodeType("Event/ButtonEvent", ListenerNodeColor)]
[Pin(1, "Triggered", PinTypes.Output)]
public class FlowNode_ButtonEvent : FlowNode
{
    /// <summary>What came with the last event that any of these nodes took.</summary>
    public static object? currentValue;

    public string EventName = "";

    /// <summary>The event is ignored while the program is busy with one of these.</summary>
    public CriticalSections CSMask = (CriticalSections)(-1);

    /// <summary>Locks all buttons until the graph unlocks them.</summary>
    public bool DoLock;
    public string LockKey = "";

    /// <summary>It leads from the town to a room or a window. A click that comes while the town asks its server is carried out afterwards.</summary>
    public bool IsDoor;
    private ButtonEvent.Listener? m_Listener;

    /// <summary>The last click outlives the screen that it was on, but must not keep it.</summary>
    internal static void ForgetGone()
    {
        if (currentValue is SerializeValueList values) values.list.ForEach(static value => value.ForgetGone());
        else if (currentValue is EngineObject sender) currentValue = sender.OrNull();
    }

    public override void OnActivate(int pinID)
    {
    }

    public override string[] GetInfoLines() =>
        string.IsNullOrEmpty(EventName) ? base.GetInfoLines() : [$"Event is {EventName}", $"CsMask is {CSMask}"];

    protected override void Awake()
    {
        base.Awake();
        if (!string.IsNullOrEmpty(EventName)) m_Listener = ButtonEvent.AddListener(EventName, OnButtonEvent);
    }

    protected override void OnDestroy()
    {
        ButtonEvent.RemoveListener(m_Listener);
        base.OnDestroy();
    }

    private void OnButtonEvent(bool isForce, object? obj)
    {
        if (!isForce && IsBusy())
        {
            if (IsDoor) HomeWindow.Current?.Keep(obj as SerializeValueList);
            return;
        }
        if (DoLock) ButtonEvent.Lock(LockKey);
        currentValue = obj;
        ActivateOutputLinks(1);
    }

    private bool IsBusy() =>
        (CriticalSection.GetActive() & CSMask) != 0 || HomeWindow.mInstance.OrNull() is { IsSceneChanging: true } || VIDA_InputField.NowInput;
}
