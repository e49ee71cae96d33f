namespace Engine;

/// <summary>An asset on its way. Reading <see cref="Asset"/> finishes the load at once.</summary>
public abstract class AssetLoad : AsyncOperation
{
    public abstract EngineObject? Asset { get; }
}

/// <summary>Files that the program was installed with, by path without extension. Case doesn't matter.</summary>
public static class Resources
{
    private static readonly Dictionary<string, Asset> Laid = new(StringComparer.OrdinalIgnoreCase);
    private static FolderSource? source;

    internal static AssetSource Source
    {
        get
        {
            string folder = Paths.Data + "/Resources";
            return source?.Identity == folder ? source : source = new FolderSource(folder);
        }
    }

    public static T? Load<T>(string path) where T : EngineObject => (T?)Load(path, typeof(T));

    /// <summary>Asking for a component gives that of the template's top object. Null when there is no such file.</summary>
    public static EngineObject? Load(string path, Type type) =>
        LaidOver(path, type) ?? AssetTable.Load(path, type, Source);

    /// <summary>Puts something that only the running program knows over an installed file.</summary>
    public static void Lay(string path, Asset asset) => Laid[path] = asset;

    /// <summary>Reads the file on another thread. An absent one ends the load without an asset.</summary>
    public static AssetLoad LoadAsync(string path, Type type) =>
        LaidOver(path, type) is { } over ? new Ready(over) : new FileLoad(path, type, Source);

    private static Asset? LaidOver(string path, Type type) =>
        Laid.GetValueOrDefault(path) is { } over && type.IsInstanceOfType(over) ? over : null;

    private sealed class Ready(EngineObject there) : AssetLoad
    {
        public override bool IsDone => true;
        public override EngineObject? Asset => there;
    }
}

/// <summary>Reads one file and what it needs on another thread, and makes the object when it is asked for.</summary>
internal sealed class FileLoad(string path, Type type, AssetSource source) : AssetLoad
{
    private readonly Task<List<EngineObject>> reading = Task.Run(() => AssetTable.Prefetch(path, type, source));
    private EngineObject? asset;
    private bool finished;

    public override bool IsDone
    {
        get
        {
            if (!finished && (reading.IsCompleted || Clock.Stepped)) Finish();
            return finished;
        }
    }

    public override EngineObject? Asset
    {
        get
        {
            if (!finished) Finish();
            return asset.OrNull();
        }
    }

    private void Finish()
    {
        finished = true;
        Task.WhenAny(reading).Wait(); // what went wrong in reading ahead shows again, and is told, in the real load
        asset = AssetTable.Load(path, type, source);
        GC.KeepAlive(reading);
    }
}
