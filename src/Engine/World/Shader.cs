namespace Engine;

/// <summary>How surfaces are drawn. The programs themselves belong to the window; here a shader is its name and its tags.</summary>
public sealed class Shader : Asset
{
    private static readonly Dictionary<string, Shader> Known = [];

    static Shader() => UiShaders.Define();

    private Shader()
    {
    }

    /// <summary>Facts that loaders ask materials for, by name.</summary>
    public IReadOnlyDictionary<string, string> Tags { get; private init; } = new Dictionary<string, string>();

    /// <summary>The place in the order of drawing that materials start with.</summary>
    public int Queue { get; private init; }

    /// <summary>Makes a shader known; later ones of the same name are ignored.</summary>
    public static Shader Define(string name, int queue = 2000, params (string Name, string Value)[] tags)
    {
        if (!Known.TryGetValue(name, out var shader))
            Known[name] = shader = new Shader { Name = name, Queue = queue, Tags = tags.ToDictionary(t => t.Name, t => t.Value) };
        return shader;
    }

    /// <summary>Values for all shaders whose materials say nothing else.</summary>
    public static MaterialValues Globals { get; } = new();

    /// <summary>Switches that are on for all materials.</summary>
    internal static HashSet<string> GlobalKeywords { get; } = [];

    public static void SetGlobalKeyword(string keyword, bool on)
    {
        if (on) GlobalKeywords.Add(keyword);
        else GlobalKeywords.Remove(keyword);
    }

    public static Shader? Find(string name) => Known.GetValueOrDefault(name);
}
