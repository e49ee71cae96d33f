namespace Engine;

/// <summary>How one kind of file becomes an object.</summary>
internal sealed record FileKind(string Extension, Type Type, Func<AssetFile, EngineObject> Read)
{
    /// <summary>Whether files of this kind can answer a request for a type.</summary>
    public bool Fits(Type wanted) => wanted.IsAssignableFrom(Type) || Type.IsAssignableFrom(wanted);
}

/// <summary>A file that is being read, with the place it came from.</summary>
internal sealed record AssetFile(AssetSource Source, string Path, byte[] Bytes);

/// <summary>
/// All kinds of files that assets are read from. Readers get the content and the load path; they throw
/// <see cref="InvalidDataException"/> on broken files, and may run on any thread.
/// </summary>
public static class AssetFiles
{
    private static readonly List<FileKind> Kinds = [];

    static AssetFiles()
    {
        Add(".png", static (bytes, _) => Texture2D.FromPng(bytes));
        Kinds.Add(new FileKind(".sprite", typeof(Sprite), SpriteFile.Read));
        Kinds.Add(new FileKind(".png", typeof(Sprite), SpriteFile.ReadWhole));
        foreach (var extension in (string[])[".txt", ".json", ".tsv", ".csv", ".bytes"])
            Add(extension, static (bytes, _) => new TextAsset { Bytes = bytes });
    }

    /// <summary>Adds a kind. When several fit a request, the one added first is looked for first.</summary>
    public static void Add<T>(string extension, Func<byte[], string, T> read) where T : EngineObject =>
        Kinds.Add(new FileKind(extension, typeof(T), file => read(file.Bytes, file.Path)));

    internal static IEnumerable<FileKind> For(Type type)
    {
        if (typeof(Component).IsAssignableFrom(type)) type = typeof(GameObject);
        return Kinds.Where(kind => kind.Fits(type));
    }
}
