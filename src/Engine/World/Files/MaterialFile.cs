/*
 * Stores a material as its shader's name, its queue, keywords and vectors, and the load paths of
 * its textures. Write takes the texture slots from its caller, not from the material. Read finds
 * the shader by name, builds a material on it and fills that in the order of writing. An unknown
 * shader or a malformed value throws, while a missing texture only logs a warning.
 */
namespace Engine;

/// <summary>Materials as files (".material"). Textures are named by their load paths.</summary>
public static class MaterialFile
{
    private const int Kind = 0x01545354;

    /// <summary>Writes a material whose textures lie in files of their own.</summary>
    public static byte[] Write(Material material, params (string Name, string Path)[] textures)
    {
        var bytes = new MemoryStream();
        var to = new BinaryWriter(bytes);
        to.Write(Kind);
        to.Write(material.Shader.Name);
        to.Write(material.Queue);
        to.Write7BitEncodedInt(material.Keywords.Length);
        // A hash set promises no order; sorting by ordinal makes the bytes independent of the
        // order in which keywords were switched on.
        foreach (string keyword in material.Keywords.Order(StringComparer.Ordinal)) to.Write(keyword);
        to.Write7BitEncodedInt(material.Values.Vectors.Count);
        foreach (var (name, value) in material.Values.Vectors.OrderBy(v => v.Key, StringComparer.Ordinal))
        {
            to.Write(name);
            to.WriteList<Vector4>([value]);
        }
        to.Write7BitEncodedInt(textures.Length);
        foreach (var (name, path) in textures)
        {
            to.Write(name);
            to.Write(path);
        }
        return bytes.ToArray();
    }

    /// <summary>Reads a material and loads its textures; an absent one stays empty and is reported.</summary>
    public static Material Read(byte[] file)
    {
        var from = Blocks.Open(file, Kind);
        string name = from.ReadString();
        var shader = Shader.Find(name) ?? throw new InvalidDataException($"There is no shader called {name}.");
        // The constructor takes over the shader's queue, and the initializer then replaces it with
        // the stored one.
        var material = new Material(shader) { Queue = from.ReadInt32() };
        for (int left = from.Read7BitEncodedInt(); left > 0; left--) material.SetKeyword(from.ReadString(), true);
        // Arguments are evaluated from left to right, so the name is read before its value, as
        // written. A list of any length but one is refused.
        for (int left = from.Read7BitEncodedInt(); left > 0; left--)
            material.SetVector(from.ReadString(), from.ReadList<Vector4>() is [var value] ? value : throw new InvalidDataException("A value is missing."));
        for (int left = from.Read7BitEncodedInt(); left > 0; left--)
        {
            string slot = from.ReadString(), path = from.ReadString();
            var texture = AssetTable.Find(path, typeof(Texture2D)) as Texture2D;
            if (texture is null) EngineLog.Warning($"The picture {path} of a material can't be found.");
            else material.SetTexture(slot, texture);
        }
        return material;
    }
}
