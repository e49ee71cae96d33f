/*
 * Keeps shader values by name in three tables: single vectors, lists of vectors, and textures.
 * Numbers, colours and texture placements all end up as a Vector4 in the first table, so a float
 * and a colour set under one name replace each other. A number or vector that was never set reads
 * as zero; Has tells that apart from a zero that was set.
 */
namespace Engine;

/// <summary>Named values for a shader: a material's own, or a renderer's that lie over them.</summary>
public sealed class MaterialValues
{
    private readonly Dictionary<string, Vector4> vectors = [];
    private readonly Dictionary<string, Vector4[]> lists = [];
    private readonly Dictionary<string, Texture?> textures = [];

    public IReadOnlyDictionary<string, Vector4> Vectors => vectors;
    public IReadOnlyDictionary<string, Vector4[]> Lists => lists;
    public IReadOnlyDictionary<string, Texture?> Textures => textures;

    /// <summary>
    /// Fills all four components, so a shader may read any of them; GetFloat and GetInt take X
    /// back.
    /// </summary>
    public void SetFloat(string name, float value) => vectors[name] = new(value);
    public void SetInt(string name, int value) => vectors[name] = new(value);
    public void SetVector(string name, Vector4 value) => vectors[name] = value;
    public void SetColor(string name, Color value) => vectors[name] = value;
    /// <summary>
    /// Keeps the caller's array itself, so later changes to its elements show here too.
    /// </summary>
    public void SetVectors(string name, Vector4[] values) => lists[name] = values;
    public void SetTexture(string name, Texture? texture) => textures[name] = texture;

    /// <summary>Size and shift of a texture on the surface.</summary>
    public void SetTextureScale(string name, Vector2 scale, Vector2 offset) => vectors[name + "_ST"] = new(scale, offset.X, offset.Y);

    /// <summary>
    /// A texture that was set to null still counts, since only the name is looked up.
    /// </summary>
    public bool Has(string name) => vectors.ContainsKey(name) || textures.ContainsKey(name) || lists.ContainsKey(name);
    public float GetFloat(string name) => GetVector(name).X;
    public int GetInt(string name) => (int)GetVector(name).X;
    public Vector4 GetVector(string name) => vectors.GetValueOrDefault(name);
    public Color GetColor(string name) => GetVector(name) is var v ? new(v.X, v.Y, v.Z, v.W) : default;
    public Texture? GetTexture(string name) => textures.GetValueOrDefault(name).OrNull();

    /// <summary>
    /// Where both hold a name, the value of the other wins; names found only here stay. Arrays are
    /// shared afterwards, not copied.
    /// </summary>
    public void CopyFrom(MaterialValues other)
    {
        foreach (var (name, value) in other.vectors) vectors[name] = value;
        foreach (var (name, value) in other.lists) lists[name] = value;
        foreach (var (name, value) in other.textures) textures[name] = value;
    }
}
