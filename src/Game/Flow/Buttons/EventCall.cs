namespace VIDA;

/// <summary>Calls bound methods with a key and a text when code says so.</summary>
public class EventCall : Component
{
    /// <summary>An object for the methods that are being called.</summary>
    public static object? currentValue;

    [Stored] private BoundEvent<string, string> m_Events = new();

    public BoundEvent<string, string> Events => m_Events;

    public void Invoke(string key, string value) => Invoke(key, value, null);

    public void Invoke(string key, string value, object? obj)
    {
        currentValue = obj;
        m_Events.Invoke(key, value);
    }
}
