using System.Collections.Concurrent;

namespace Engine;

/// <summary>Names of classes in files, and the way back. They say which assembly to look in, which may not be loaded yet.</summary>
internal static class TypeNames
{
    private static readonly ConcurrentDictionary<string, Type?> Known = new();

    public static string Of(Type type) => type.IsGenericType ? type.ToString() : $"{type.FullName}, {type.Assembly.GetName().Name}";

    /// <summary>The class of that name, or null when it is gone.</summary>
    public static Type? Find(string name) => Known.GetOrAdd(name, static name => Type.GetType(name));
}
