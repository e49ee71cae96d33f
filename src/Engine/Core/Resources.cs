namespace Engine;

/// <summary>An asset on its way. Reading <see cref="Asset"/> finishes the load at once.</summary>
public abstract class AssetLoad : AsyncOperation
{
    public abstract EngineObject? Asset { get; }
}

/// <summary>Files that the program was installed with, by path without extension.</summary>
public static class Resources
{
    public static T? Load<T>(string path) where T : EngineObject => (T?)Load(path, typeof(T));

    public static EngineObject? Load(string path, Type type) => null;
}
