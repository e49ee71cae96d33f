namespace VIDA;

/// <summary>The address with which the program was started or called up, until somebody reads it.</summary>
public static class UrlSchemePlugin
{
    /// <summary>Set by the program from its arguments.</summary>
    public static string? LaunchUrl { get; set; }

    public static string? Read()
    {
        string? link = string.IsNullOrEmpty(LaunchUrl) ? null : LaunchUrl;
        LaunchUrl = null;
        return link;
    }
}

public static class MyApplicationPlugin
{
    private const string Unfilled = "_VERSION_HERE_";
    private static readonly string versionOverride = "10.8.1.0";

    public static string version => versionOverride == Unfilled ? Application.Version : versionOverride;
}
