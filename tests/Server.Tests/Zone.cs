namespace Server.Tests;

/// <summary>Has the computer stand in another zone for a while.</summary>
internal sealed class Zone : IDisposable
{
    private readonly string? before = Environment.GetEnvironmentVariable("TZ");

    public Zone(string name) => Set(name);

    public void Dispose() => Set(before);

    private static void Set(string? name)
    {
        Environment.SetEnvironmentVariable("TZ", name);
        TimeZoneInfo.ClearCachedData();
    }
}
