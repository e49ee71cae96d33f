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

    /// <summary>The newest first. One from the future was made while the clock was wrong, and counts as the oldest.</summary>
    public static string[] Of(string file) => Directory.Exists(FolderOf(file))
        ? [.. Directory.GetFiles(FolderOf(file), Path.GetFileName(file) + Infix + "????????-??????").OrderBy(IsFromFuture).ThenByDescending(static copy => copy, StringComparer.Ordinal)]
        : [];

    /// <summary>The newest copy that can be played on.</summary>
    public static string? NewestSound(string file) => Array.Find(Of(file), IsSound);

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
        var changed = LastChange(file);
        if (Of(file) is [var newest, ..] && File.GetLastWriteTimeUtc(newest) == changed) return;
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
        File.SetLastWriteTimeUtc(passing, changed); // a copy is as old as what it holds, whatever the clock said meanwhile
        File.Move(passing, file + Infix + Now, overwrite: true);
        // One from the future would pass for the newest as soon as its time has come.
        foreach (var (i, copy) in Of(file).Index())
            if (i >= Kept || IsFromFuture(copy)) File.Delete(copy);
    }

    /// <summary>Lays the file aside, and in its place the newest sound copy or one without players. Damaged copies go aside, too.</summary>
    public static void Replace(string file, bool byCopy)
    {
        // Made ready first: if the disk is full, all stays as it was.
        string ready = file + ".ready", aside = $"{file}.damaged-{Now}";
        File.Delete(ready);
        if (!byCopy) Database.Create(ready);
        else if (NewestSound(file) is { } copy) File.Copy(copy, ready);
        else throw new FileNotFoundException($"There is no good copy of {file} any more.");
        foreach (string part in new[] { "-wal", "-shm", "" })
            if (File.Exists(file + part)) File.Move(file + part, aside + part, overwrite: true);
        File.Move(ready, file);
        foreach (string damaged in Of(file).Where(static copy => !IsSound(copy))) File.Move(damaged, $"{file}.damaged-copy-{damaged[^Stamp.Length..]}", overwrite: true);
    }

    private static string Now => DateTime.UtcNow.ToString(Stamp, System.Globalization.CultureInfo.InvariantCulture);

    private static bool IsFromFuture(string copy) => string.CompareOrdinal(copy[^Stamp.Length..], Now) > 0;

    private static bool IsSound(string copy)
    {
        if (new FileInfo(copy).Length == 0) return false; // which would pass for a sound file without tables
        try
        {
            using var connection = Database.Open(copy);
            return Database.IsSound(connection);
        }
        catch (SqliteException)
        {
            return false;
        }
    }

    // What was written last may still lie in the journal.
    private static DateTime LastChange(string file) =>
        File.GetLastWriteTimeUtc(file) is var whole && File.GetLastWriteTimeUtc(file + "-wal") is var journal && journal > whole ? journal : whole;

    private static string FolderOf(string file) => Path.GetDirectoryName(Path.GetFullPath(file))!;
}
