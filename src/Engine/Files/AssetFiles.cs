namespace Engine;

/// <summary>How one kind of file becomes an object.</summary>
/// <param name="HoldsObjects">The file is made of objects and refers to others.</param>
internal sealed record FileKind(string Extension, Type Type, Func<AssetFile, EngineObject> Read, bool HoldsObjects = false)
{
    /// <summary>Whether files of this kind can answer a request for a type.</summary>
    public bool Fits(Type wanted) => wanted.IsAssignableFrom(Type) || Type.IsAssignableFrom(wanted);
}

/// <summary>A file that is being read. Objects that refer back to themselves are made known before they are complete.</summary>
internal sealed record AssetFile(string Path, FileKind Kind, AssetSource Source, Action<EngineObject> MakeKnown)
{
    private string Name => Path + Kind.Extension;

    public byte[] Read() => Source.Read(Name) ?? throw Closed();

    /// <summary>The first bytes, or all of a shorter file.</summary>
    public byte[] Start(int count) => Source.Start(Name, count) ?? throw Closed();

    /// <summary>All of it, from another thread.</summary>
    public Task<byte[]> ReadBeside() => Source.ReadBeside(Name) ?? throw Closed();

    private static InvalidDataException Closed() => new("Its archive was closed.");
}

/// <summary>
/// All kinds of files that assets are read from. Readers get the content and the load path; they throw
/// <see cref="InvalidDataException"/> on broken files, and may run on any thread.
/// </summary>
public static class AssetFiles
{
    /// <summary>What data assets and templates end in.</summary>
    public const string Data = ".asset", Tree = ".tree", Scene = ".scene";

    private static readonly List<FileKind> Kinds = [];

    static AssetFiles()
    {
        Kinds.Add(new FileKind(Tree, typeof(GameObject), ReadTree, HoldsObjects: true));
        Kinds.Add(new FileKind(Data, typeof(DataAsset), ReadData, HoldsObjects: true));
        Kinds.Add(new FileKind(".png", typeof(Texture2D), static file => Texture2D.Reading(file.Start(Png.HeadLength), file.ReadBeside())));
        Kinds.Add(new FileKind(".sprite", typeof(Sprite), SpriteFile.Read));
        Kinds.Add(new FileKind(".png", typeof(Sprite), SpriteFile.ReadWhole));
        Add(".mesh", static (bytes, _) => MeshFile.Read(bytes));
        Add(".clip", static (bytes, _) => ClipFile.Read(bytes));
        Add(".film", static (bytes, _) => Film.Read(bytes));
        Add(".material", static (bytes, _) => MaterialFile.Read(bytes));
        foreach (var extension in (string[])[".txt", ".json", ".tsv", ".csv", ".bytes"])
            Add(extension, static (bytes, _) => new TextAsset { Bytes = bytes });
    }

    /// <summary>Adds a kind. When several fit a request, the one added first is looked for first.</summary>
    public static void Add<T>(string extension, Func<byte[], string, T> read) where T : EngineObject =>
        Kinds.Add(new FileKind(extension, typeof(T), file => read(file.Read(), file.Path)));

    internal static IEnumerable<FileKind> For(Type type)
    {
        if (typeof(Component).IsAssignableFrom(type)) type = typeof(GameObject);
        return Kinds.Where(kind => kind.Fits(type));
    }

    private static GameObject ReadTree(AssetFile file)
    {
        var objects = ObjectFile.Open(file.Read());
        objects.Build(() => file.MakeKnown(objects.Roots[0]));
        return objects.Roots[0];
    }

    private static DataAsset ReadData(AssetFile file)
    {
        var objects = ObjectFile.Open(file.Read());
        objects.Build(() => file.MakeKnown(objects.Assets[0]));
        return objects.Assets[0];
    }
}
