namespace Tessaril;

/// <summary>An empty folder in place of the player's own, for runs that nobody plays.</summary>
internal sealed class PassingSave : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tessaril").FullName;

    public PassingSave() => (Paths.Persistent, Paths.Cache) = (Path.Combine(folder, "save"), Path.Combine(folder, "cache"));

    public void Dispose()
    {
        try
        {
            Directory.Delete(folder, recursive: true);
        }
        catch (IOException)
        {
            // Something still writes there; the system clears such folders itself.
        }
    }
}
