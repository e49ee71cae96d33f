namespace VIDA;

/// <summary>The part that all buttons share: who listens to which event, and who keeps all buttons locked.</summary>
public partial class ButtonEvent
{
    public const string SYSTEM_LOCK = "system";

    private static readonly Dictionary<string, int> m_Lock = [];
    private static readonly List<Listener> m_Listener = [];

    public static void Lock() => Lock(SYSTEM_LOCK);

    /// <summary>Silences ordinary events until the key is unlocked as often as it was locked.</summary>
    public static void Lock(string? key)
    {
        key = KeyOf(key);
        m_Lock[key] = m_Lock.GetValueOrDefault(key) + 1;
    }

    public static void UnLock() => UnLock(SYSTEM_LOCK);

    public static void UnLock(string? key)
    {
        key = KeyOf(key);
        if (!m_Lock.TryGetValue(key, out int count)) return;
        if (count > 1) m_Lock[key] = count - 1;
        else m_Lock.Remove(key);
    }

    public static void ResetLock(string? key)
    {
        if (!string.IsNullOrEmpty(key)) m_Lock.Remove(key);
    }

    /// <summary>Forgets all locks and all listeners, when the program starts over.</summary>
    public static void Reset()
    {
        m_Lock.Clear();
        m_Listener.Clear();
    }

    /// <summary>How many keys are held, however often each.</summary>
    public static int GetLockCount() => m_Lock.Count;

    public static bool IsLock() => m_Lock.Count > 0;

    public static Listener AddListener(string eventName, Action<bool, object?> callback)
    {
        var listener = new Listener(eventName, callback);
        m_Listener.Add(listener);
        return listener;
    }

    public static void RemoveListener(Listener? listener)
    {
        if (listener is not null) m_Listener.Remove(listener);
    }

    public static void Invoke(string eventName, object? value)
    {
        if (!IsLock()) Deliver(eventName, false, value);
    }

    /// <summary>Reaches the listeners also while buttons are locked, and tells them so.</summary>
    public static void ForceInvoke(string eventName, object? value) => Deliver(eventName, true, value);

    private static void Deliver(string eventName, bool forced, object? value)
    {
        // By index: a listener may add or remove others meanwhile.
        for (int i = 0; i < m_Listener.Count; i++)
        {
            var listener = m_Listener[i];
            if (listener.eventName == eventName) listener.callback(forced, value);
        }
    }

    private static string KeyOf(string? key) => string.IsNullOrEmpty(key) ? SYSTEM_LOCK : key;

    /// <summary>Who hears an event of a name; kept to be removed.</summary>
    public sealed class Listener(string eventName, Action<bool, object?> callback)
    {
        public readonly string eventName = eventName;
        public readonly Action<bool, object?> callback = callback;
    }
}
