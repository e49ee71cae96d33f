using System.Diagnostics;

namespace VIDA;

/// <summary>
/// Holds a save for one game. Two would take back what the other has kept, so whoever starts the program once more, as with an impatient second
/// click, gets the game that runs.
/// </summary>
public sealed class SaveClaim : IDisposable
{
    // A game that is just starting or ending holds its save while nobody can knock yet, or any more.
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly FileStream? file;

    private SaveClaim(FileStream? file) => this.file = file;

    /// <summary>Null if another game has the save. That has come forward, with the link if there is one.</summary>
    public static SaveClaim? Make(string link)
    {
        string name = Path.Combine(Paths.Persistent, $"playing{LinkDoor.LaunchedPlayer}");
        for (var waiting = Stopwatch.StartNew(); waiting.Elapsed < Patience;)
        {
            try
            {
                Directory.CreateDirectory(Paths.Persistent);
                return new(new FileStream(name, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None)); // the system lets go of it whatever ends the game
            }
            catch (IOException) when (File.Exists(name))
            {
                if (LinkDoor.HandIn(link)) return null;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                break; // nothing can be written there, which the window tells
            }
        }
        return new(null);
    }

    public void Dispose() => file?.Dispose();
}
