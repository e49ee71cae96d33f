namespace Engine;

/// <summary>Folders of the program, without a final slash.</summary>
public static class Paths
{
    private static readonly string Home = Environment.GetEnvironmentVariable("TESSARIL_HOME") is { Length: > 0 } given
        ? Path.GetFullPath(given)
        // Not made here: whoever writes there first can tell the player what is wrong.
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Tessaril");

    /// <summary>What the program was installed with.</summary>
    public static string Data { get; set; } = FindData();

    /// <summary>Installed files that are read as they are.</summary>
    public static string Streaming => Path.Combine(Data, "Streaming");

    /// <summary>What belongs to the player. Set it before the first use to keep a run apart from others.</summary>
    public static string Persistent { get; set; } = Path.Combine(Home, "save");

    /// <summary>Files that can be made or fetched again, but should last.</summary>
    public static string Cache { get; set; } = Path.Combine(Home, "cache");

    // Beside the program once it is installed; in the work tree, the folder of made files somewhere above it.
    private static string FindData()
    {
        string beside = Path.Combine(AppContext.BaseDirectory, "Data");
        if (Directory.Exists(beside)) return beside;
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            string made = Path.Combine(folder.FullName, "artifacts", "Data");
            if (Directory.Exists(made)) return made;
        }
        return beside;
    }
}
