namespace VIDA;

/// <summary>Folders of this device that the client writes to.</summary>
public static class AppPath
{
    public static string persistentDataPath => Paths.Persistent;
    public static string temporaryCachePath => Paths.Cache;
    public static string assetCachePath => persistentDataPath;
    public static string assetCachePathOld => temporaryCachePath;
    public static string crashLogPath => persistentDataPath + "/crash";
}
