namespace Engine;

/// <summary>A place with asset files, asked for by load path and extension. Case doesn't matter.</summary>
internal abstract class AssetSource
{
    /// <summary>Tells two sources apart, and two states of the same one.</summary>
    public abstract string Identity { get; }

    public abstract bool Has(string file);

    /// <summary>The content of a file, or null when there is none.</summary>
    public abstract byte[]? Read(string file);

    /// <summary>Its first bytes, or all of a shorter one, or null.</summary>
    public abstract byte[]? Start(string file, int count);

    /// <summary>The content, read on another thread, or null when there is no such file. It comes even if the place is closed meanwhile.</summary>
    public abstract Task<byte[]>? ReadBeside(string file);

    protected static byte[] StartOf(Stream stream, int count)
    {
        byte[] bytes = new byte[count];
        int there = stream.ReadAtLeast(bytes, count, throwOnEndOfStream: false);
        return there == count ? bytes : bytes[..there];
    }
}

/// <summary>Loose files below a folder.</summary>
internal sealed class FolderSource(string root) : AssetSource
{
    private readonly Dictionary<string, Dictionary<string, string>> listings = new(StringComparer.OrdinalIgnoreCase);

    public override string Identity => root;

    public override bool Has(string file) => Find(file) is not null;

    public override byte[]? Read(string file) => Find(file) is { } found ? File.ReadAllBytes(found) : null;

    public override byte[]? Start(string file, int count)
    {
        if (Find(file) is not { } found) return null;
        using var stream = new FileStream(found, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
        return StartOf(stream, count);
    }

    public override Task<byte[]>? ReadBeside(string file) => Find(file) is { } found ? Task.Run(() => File.ReadAllBytes(found)) : null;

    // Going down by listings finds names in any case, and never leaves the folder.
    private string? Find(string file)
    {
        lock (listings)
        {
            int slash = file.LastIndexOf('/');
            return List(slash < 0 ? "" : file[..slash]).GetValueOrDefault(file[(slash + 1)..]);
        }
    }

    private Dictionary<string, string> List(string folder)
    {
        if (listings.TryGetValue(folder, out var known)) return known;
        var names = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        int slash = folder.LastIndexOf('/');
        string? place = folder == "" ? root : List(slash < 0 ? "" : folder[..slash]).GetValueOrDefault(folder[(slash + 1)..]);
        if (Directory.Exists(place))
        {
            foreach (var entry in Directory.EnumerateFileSystemEntries(place)) names[Path.GetFileName(entry)] = entry;
        }
        return listings[folder] = names;
    }
}
