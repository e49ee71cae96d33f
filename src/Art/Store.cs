namespace Art;

/// <summary>
/// Keeps what was made, outside the work tree: other work trees, and older sources that come back, take it from there instead of
/// making it again.
/// </summary>
internal sealed class Store(string data)
{
    private const int KeptEach = 4;

    private readonly string folder = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Tessaril", "art");

    /// <summary>Copies files back if the same sources made them before; null if not.</summary>
    public List<string>? Take(string maker, string key)
    {
        string from = Path.Combine(folder, maker, key);
        if (!Directory.Exists(from)) return null;
        List<string> files = [.. Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(from, file).Replace('\\', '/'))];
        Copy(files, from, data);
        return files;
    }

    public void Keep(string maker, string key, List<string> files)
    {
        string place = Path.Combine(folder, maker), fresh = $"{Path.Combine(place, key)}.{Environment.ProcessId}";
        try
        {
            Copy(files, data, fresh);
            Directory.Move(fresh, Path.Combine(place, key)); // whole or not at all
            foreach (var old in new DirectoryInfo(place).GetDirectories().OrderByDescending(static d => d.CreationTimeUtc).Skip(KeptEach))
                old.Delete(recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Another build was faster, or there is no room: the files themselves are in place.
        }
    }

    private static void Copy(List<string> files, string from, string to)
    {
        foreach (string file in files)
        {
            string target = Path.Combine(to, file);
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(Path.Combine(from, file), target, overwrite: true);
        }
    }
}
