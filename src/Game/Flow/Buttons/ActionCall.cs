/*
 * Forwards life cycle turns and outside requests to the bound methods, always under the stored
 * event name. The turns go through Raise with the stored values, while a FlowNode_ActionCall comes
 * in through Invoke and adds its own.
 */
namespace VIDA;

/// <summary>Calls bound methods at the turns of its life, and when a node asks.</summary>
public class ActionCall : Component
{
    [Stored] private string m_EventName = "";
    [Stored] private BoundEvent<string, EventType, SerializeValueList> m_Events = new();
    [Stored] private SerializeValueList m_Value = new();

    public string EventName
    {
        get => m_EventName;
        set => m_EventName = value;
    }

    public BoundEvent<string, EventType, SerializeValueList> Events => m_Events;
    public SerializeValueList Value => m_Value;

    /// <summary>Calls with the component's values and, over them, the given ones.</summary>
    public void Invoke(EventType type, SerializeValueList? value)
    {
        // A new list for each call keeps the caller's values from staying in the stored ones.
        var values = new SerializeValueList(m_Value);
        values.Write(value);
        m_Events.Invoke(m_EventName, type, values);
    }

    protected override void Awake()
    {
        // Added before AWAKE is raised, so that the first methods called already find "self".
        m_Value.AddField("self", GameObject);
        Raise(EventType.AWAKE);
    }

    protected override void Start() => Raise(EventType.START);
    protected override void Update() => Raise(EventType.UPDATE);
    protected override void OnEnable() => Raise(EventType.ONENABLE);
    protected override void OnDisable() => Raise(EventType.ONDISABLE);

    private void Raise(EventType type) => m_Events.Invoke(m_EventName, type, m_Value);

    /// <summary>
    /// Only the first five are raised by the component itself; OPEN and all after it come through
    /// Invoke.
    /// </summary>
    public enum EventType
    {
        AWAKE = 0,
        START = 1,
        UPDATE = 2,
        ONENABLE = 3,
        ONDISABLE = 4,
        OPEN = 5,
        OPENED = 6,
        EVERY = 7,
        CLOSE = 8,
        CLOSED = 9,
        CUSTOM1 = 10,
        CUSTOM2 = 11,
        CUSTOM3 = 12,
        CUSTOM4 = 13,
        CUSTOM5 = 14,
        CUSTOM6 = 15,
        CUSTOM7 = 16,
        CUSTOM8 = 17,
    }
}
