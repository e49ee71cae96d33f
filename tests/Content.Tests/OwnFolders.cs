using System.Runtime.CompilerServices;

namespace Content.Tests;

/// <summary>Tests see neither what the player has saved nor what was downloaded for them.</summary>
internal static class OwnFolders
{
    [ModuleInitializer]
    internal static void Use()
    {
        string folder = Path.Combine(Path.GetTempPath(), "tessaril-tests", Environment.ProcessId.ToString());
        (Paths.Persistent, Paths.Cache) = (Path.Combine(folder, "save"), Path.Combine(folder, "cache"));
    }
}
