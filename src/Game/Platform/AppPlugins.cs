namespace VIDA;

/// <summary>The address with which the program was last started or called up.</summary>
public static class UrlSchemePlugin
{
    /// <summary>Set by the program from its arguments.</summary>
    public static string? LaunchUrl { get; set; }

    public static string? Read() => string.IsNullOrEmpty(LaunchUrl) ? null : LaunchUrl;
}

public static class MyApplicationPlugin
{
    private const string Unfilled = "_VERSION_HERE_";
    private static readonly string versionOverride = "10.8.1.0";

    public static string version => versionOverride == Unfilled ? Application.Version : versionOverride;
}
