namespace Tessaril;

/// <summary>A folder in place of the player's own, for runs that nobody plays. It goes with the run unless that was given it.</summary>
internal sealed class PassingSave : IDisposable
{
    private readonly bool given;

    public PassingSave(string? folder = null)
    {
        given = folder is not null;
        Folder = folder ?? Directory.CreateTempSubdirectory("tessaril").FullName;
        (Paths.Persistent, Paths.Cache) = (Path.Combine(Folder, "save"), Path.Combine(Folder, "cache"));
    }

    public string Folder { get; }

    public void Dispose()
    {
        if (given) return;
        try
        {
            Directory.Delete(Folder, recursive: true);
        }
        catch (IOException)
        {
            // Something still writes there; the system clears such folders itself.
        }
    }
}
