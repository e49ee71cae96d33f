using System.Collections.Concurrent;

namespace Engine;

/// <summary>Names of classes in files, and the way back.</summary>
internal static class TypeNames
{
    private static readonly ConcurrentDictionary<string, Type?> Known = new();

    public static string Of(Type type) => type.IsGenericType ? type.ToString() : type.FullName!;

    /// <summary>The class of that name in any loaded assembly, or null.</summary>
    public static Type? Find(string name)
    {
        if (Known.TryGetValue(name, out var type)) return type;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if ((type = assembly.GetType(name)) is not null) return Known[name] = type;
        return null; // not remembered: its assembly may be loaded later
    }
}
