/*
 * Joins a shader with the values, keywords and queue that one look needs. The getters and setters
 * for values pass straight to Values, while keywords are kept here as a set. A new material starts
 * with the shader's queue and name, and both can then differ from it. Copying and Duplicate go
 * through the second constructor, so state added to this class has to be copied there too.
 */
namespace Engine;

/// <summary>A shader with values for its names. Unknown names are kept silently.</summary>
public sealed class Material : Asset
{
    /// <summary>
    /// Switching the same keyword on twice has no further effect, and names are compared with
    /// regard to case.
    /// </summary>
    private readonly HashSet<string> keywords = [];

    public Material(Shader shader)
    {
        Shader = shader;
        Queue = shader.Queue;
        Name = shader.Name;
    }

    /// <summary>
    /// The first constructor sets name and queue from the shader, so the other material's own must
    /// be written over them afterwards.
    /// </summary>
    public Material(Material other) : this(other.Shader)
    {
        Name = other.Name;
        Queue = other.Queue;
        Values.CopyFrom(other.Values);
        keywords.UnionWith(other.keywords);
    }

    /// <summary>
    /// Setting another shader leaves Queue, Name, values and keywords as they are; only the
    /// constructor takes anything over from the shader.
    /// </summary>
    public Shader Shader { get; set; }
    /// <summary>
    /// DrawQueue draws lower numbers first. From 2500 on it sorts far things before near ones;
    /// below that it does so only if the shader blends.
    /// </summary>
    public int Queue { get; set; }
    public MaterialValues Values { get; } = new();

    /// <summary>The switches that are on; setting them replaces the whole list.</summary>
    public string[] Keywords
    {
        // Each call makes a new array, so changing its entries doesn't touch the material.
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

    public void SetFloat(string name, float value) => Values.SetFloat(name, value);
    public void SetInt(string name, int value) => Values.SetInt(name, value);
    public void SetVector(string name, Vector4 value) => Values.SetVector(name, value);
    public void SetVectors(string name, Vector4[] values) => Values.SetVectors(name, values);
    public void SetColor(string name, Color value) => Values.SetColor(name, value);
    public void SetTexture(string name, Texture? texture) => Values.SetTexture(name, texture);
    public void SetTextureScale(string name, Vector2 scale, Vector2 offset) => Values.SetTextureScale(name, scale, offset);
    public float GetFloat(string name) => Values.GetFloat(name);
    public int GetInt(string name) => Values.GetInt(name);
    public Vector4 GetVector(string name) => Values.GetVector(name);
    public Color GetColor(string name) => Values.GetColor(name);
    public Texture? GetTexture(string name) => Values.GetTexture(name);
    /// <summary>The texture called "_MainTex".</summary>
    public Texture? MainTexture
    {
        get => GetTexture("_MainTex");
        set => SetTexture("_MainTex", value);
    }

    /// <summary>How far the main texture is shifted on the surface.</summary>
    public Vector2 MainTextureOffset
    {
        // The vector holds the scale in X and Y and the shift in Z and W.
        get => GetVector("_MainTex_ST") is var place ? new(place.Z, place.W) : default;
        set
        {
            // Only the shift is replaced. Without a stored vector the scale starts at 1, so a
            // shift of (0.5, 0) gives (1, 1, 0.5, 0).
            var place = Has("_MainTex_ST") ? GetVector("_MainTex_ST") : new(1, 1, 0, 0);
            SetVector("_MainTex_ST", place with { Z = value.X, W = value.Y });
        }
    }

    public bool Has(string name) => Values.Has(name);

    /// <summary>A fact of the shader, or "" when it says nothing.</summary>
    public string Tag(string name) => Shader.Tags.GetValueOrDefault(name, "");

    /// <summary>
    /// The name is set after the copy constructor has run, so "Stone" becomes "Stone(Clone)", and a
    /// copy of that gets the ending twice.
    /// </summary>
    internal override Asset Duplicate() => new Material(this) { Name = Name + "(Clone)" };
}
