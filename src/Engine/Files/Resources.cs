namespace Engine;

/// <summary>An asset on its way. Reading <see cref="Asset"/> finishes the load at once.</summary>
public abstract class AssetLoad : AsyncOperation
{
    public abstract EngineObject? Asset { get; }
}

/// <summary>Files that the program was installed with, by path without extension. Case doesn't matter.</summary>
public static class Resources
{
    private static FolderSource? source;

    private static FolderSource Source
    {
        get
        {
            string folder = Paths.Data + "/Resources";
            return source?.Identity == folder ? source : source = new FolderSource(folder);
        }
    }

    public static T? Load<T>(string path) where T : EngineObject => (T?)Load(path, typeof(T));

    /// <summary>Asking for a component gives that of the template's top object. Null when there is no such file.</summary>
    public static EngineObject? Load(string path, Type type) => AssetTable.Load(path, type, Source);
}
