namespace Engine;

/// <summary>A shader with values for its names. Unknown names are kept silently.</summary>
public sealed class Material : Asset
{
    private readonly HashSet<string> keywords = [];

    public Material(Shader shader)
    {
        Shader = shader;
        Queue = shader.Queue;
        Name = shader.Name;
    }

    public Material(Material other) : this(other.Shader)
    {
        Name = other.Name;
        Queue = other.Queue;
        Values.CopyFrom(other.Values);
        keywords.UnionWith(other.keywords);
    }

    public Shader Shader { get; set; }
    public int Queue { get; set; }
    public MaterialValues Values { get; } = new();

    /// <summary>The switches that are on; setting them replaces the whole list.</summary>
    public string[] Keywords
    {
        get => [.. keywords];
        set
        {
            keywords.Clear();
            keywords.UnionWith(value);
        }
    }

    public void SetKeyword(string keyword, bool on)
    {
        if (on) keywords.Add(keyword);
        else keywords.Remove(keyword);
    }

    public bool HasKeyword(string keyword) => keywords.Contains(keyword);

    /// <summary>A fact of the shader, or "" when it says nothing.</summary>
    public string Tag(string name) => Shader.Tags.GetValueOrDefault(name, "");

    internal override Asset Duplicate() => new Material(this) { Name = Name + "(Clone)" };
}
