using Engine;
using Microsoft.Data.Sqlite;

namespace Server.Players;

/// <summary>Copies of the players' file, which lie beside it until the file itself is damaged. Only sound ones are kept.</summary>
internal static class SaveCopies
{
    private const int Kept = 3;
    private const string Infix = ".copy-", Stamp = "yyyyMMdd-HHmmss";

    // The start of the game is busy enough without.
    private static readonly TimeSpan First = TimeSpan.FromSeconds(30), Next = TimeSpan.FromHours(1);

    /// <summary>The newest first.</summary>
    public static string[] Of(string file) => Directory.Exists(FolderOf(file))
        ? [.. Directory.GetFiles(FolderOf(file), Path.GetFileName(file) + Infix + "????????-??????").OrderDescending(StringComparer.Ordinal)]
        : [];

    /// <summary>Makes copies from time to time, until it is told to stop.</summary>
    public static async Task Keep(string file, CancellationToken over)
    {
        for (var wait = First; !over.IsCancellationRequested; wait = Next)
        {
            await Task.Delay(wait, over).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (over.IsCancellationRequested) return;
            try
            {
                Make(file);
            }
            catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
            {
                EngineLog.Warning($"The saved game can't be copied: {e.Message}");
            }
        }
    }

    /// <summary>Copies the file as it is now, unless nothing has changed since the last time. Others may go on writing.</summary>
    public static void Make(string file)
    {
        if (Of(file) is [var newest, ..] && File.GetLastWriteTimeUtc(newest) > LastChange(file)) return;
        string passing = file + ".copying";
        File.Delete(passing);
        bool isSound;
        using (var source = Database.Open(file))
        using (var copy = Database.Open(passing))
        {
            source.BackupDatabase(copy);
            isSound = Database.IsSound(copy);
        }
        if (!isSound)
        {
            File.Delete(passing);
            return;
        }
        File.Move(passing, file + Infix + DateTime.UtcNow.ToString(Stamp, System.Globalization.CultureInfo.InvariantCulture), overwrite: true);
        foreach (string old in Of(file).Skip(Kept)) File.Delete(old);
    }

    /// <summary>Lays the file aside and, if asked for, the newest copy in its place.</summary>
    public static void Replace(string file, bool byCopy)
    {
        // Made ready first: if the disk is full, all stays as it was.
        string? ready = byCopy ? file + ".ready" : null;
        if (ready is not null) File.Copy(Of(file)[0], ready, overwrite: true);
        string aside = $"{file}.damaged-{DateTime.UtcNow.ToString(Stamp, System.Globalization.CultureInfo.InvariantCulture)}";
        foreach (string part in new[] { "-wal", "-shm", "" })
            if (File.Exists(file + part)) File.Move(file + part, aside + part, overwrite: true);
        if (ready is not null) File.Move(ready, file);
        else Database.Open(file).Dispose();
    }

    // What was written last may still lie in the journal.
    private static DateTime LastChange(string file) =>
        File.GetLastWriteTimeUtc(file) is var whole && File.GetLastWriteTimeUtc(file + "-wal") is var journal && journal > whole ? journal : whole;

    private static string FolderOf(string file) => Path.GetDirectoryName(Path.GetFullPath(file))!;
}
