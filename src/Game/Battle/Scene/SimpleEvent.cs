namespace VIDA;

/// <summary>One listener for each group of small events that effects raise.</summary>
public static class SimpleEvent
{
    private static readonly Dictionary<int, Interface> m_Group = [];

    public interface Interface
    {
        void OnEvent(string key, object? obj);
    }

    public static void Clear() => m_Group.Clear();

    public static bool HasGroup(int group) => m_Group.ContainsKey(group);

    /// <summary>The first listener of a group stays.</summary>
    public static void Add(int group, Interface handler) => m_Group.TryAdd(group, handler);

    public static void Remove(int group) => m_Group.Remove(group);

    public static void Send(int group, string key, object? obj) => m_Group.GetValueOrDefault(group)?.OnEvent(key, obj);
}
