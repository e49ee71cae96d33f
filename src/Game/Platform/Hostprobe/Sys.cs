using Engine;

namespace Hostprobe;

public static class Sys
{
    private static string? userAgentCache;

    public static string GetUserAgent() => $"Tessaril/{Application.Version} ({DeviceFacts.System})";

    public static void GetUserAgentAsync(Action<string> callback)
    {
        ArgumentNullException.ThrowIfNull(callback);
        callback(userAgentCache ??= GetUserAgent());
    }

    /// <summary>HTTP requests find the system's proxy by themselves.</summary>
    public static string? GetSystemProxyURL() => null;

    public static string GetLanguageLocale() => DeviceFacts.Language;
    public static ulong GetAvailableMemoryBytes() => (ulong)DeviceFacts.FreeMemoryMb << 20;
    public static ulong GetAvailableStorageBytes() => (ulong)Math.Max(0, DeviceFacts.FreeStorage);
    public static ulong GetAvailableStorageBytes(string localPath) => GetAvailableStorageBytes();
}

public static class Path
{
    public static string documentPath => Paths.Persistent;
    public static string applicationDataPath => Paths.Persistent;
    public static string cachePath => Paths.Cache;
}
