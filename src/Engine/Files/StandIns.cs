using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Objects that are only known by their load path: what the content tool refers to without loading it.</summary>
internal static class StandIns
{
    private static readonly ConditionalWeakTable<EngineObject, string> Paths = [];

    /// <summary>Makes an empty object of any class that answers to a path.</summary>
    public static T Make<T>(string path) where T : EngineObject => (T)Make(path, typeof(T));

    public static string? PathOf(EngineObject o) => Paths.TryGetValue(o, out var path) ? path : null;

    private static EngineObject Make(string path, Type type)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        EngineObject standIn;
        if (type == typeof(GameObject))
        {
            standIn = new GameObject(name, null as SceneTree);
        }
        else if (typeof(Component).IsAssignableFrom(type))
        {
            // Fields may want its object instead, so it gets one that answers to the same path.
            var top = (GameObject)Make(path, typeof(GameObject));
            standIn = top.Get(type) ?? top.Add(type);
        }
        else
        {
            standIn = (EngineObject)RuntimeHelpers.GetUninitializedObject(type);
            if (standIn is Asset asset) asset.Name = name;
        }
        Paths.Add(standIn, path);
        return standIn;
    }
}
