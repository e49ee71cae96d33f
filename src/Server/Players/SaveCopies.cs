using System.Globalization;
using Engine;
using Microsoft.Data.Sqlite;

namespace Server.Players;

/// <summary>
/// Copies of the players' file, which lie beside it until the file itself is damaged. One is deleted only when there is a newer sound one of the same
/// crew. Whatever else has to make way is laid aside under another name.
/// </summary>
internal static class SaveCopies
{
    private const int Kept = 3;
    private const string Infix = ".copy-", FormerInfix = ".former-", OlderInfix = ".before-update-", Stamp = "yyyyMMdd-HHmmss";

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
                Troubles.Note(Database.TroubleBehind(e) is Trouble.SaveDamaged ? Trouble.SaveDamaged : Trouble.SaveUncopied);
            }
        }
    }

    /// <summary>Copies the file as it is now, unless nothing has changed since the last time. Others may go on writing.</summary>
    public static void Make(string file)
    {
        var changed = LastChange(file);
        if (Of(file) is [var newest, ..] && File.GetLastWriteTimeUtc(newest) == changed) return;
        if (!MakeAt(file + Infix + Now, file, changed))
        {
            Troubles.Note(Trouble.SaveDamaged);
            return;
        }
        // One from the future would pass for the newest as soon as its time has come.
        foreach (string copy in Of(file).Where(IsFromFuture)) File.Delete(copy);
        while (Of(file) is { Length: > Kept } all) File.Delete(all[Superfluous(all)]);
    }

    /// <summary>
    /// Keeps the file as an older version of the game left it, since that one can't read what this one makes of it. Nothing here clears such copies away.
    /// </summary>
    public static void KeepForOlder(string file) => MakeAt(file + OlderInfix + Now, file, LastChange(file));

    /// <summary>Lays the file aside, and in its place the newest sound copy or one without players. Damaged copies go aside, too.</summary>
    public static void Replace(string file, bool byCopy)
    {
        // Made ready first: if the disk is full, all stays as it was.
        string ready = file + ".ready", aside = $"{file}.damaged-{Now}";
        File.Delete(ready);
        if (!byCopy) Database.Create(ready);
        else if (NewestSound(file) is { } copy) File.Copy(copy, ready);
        else throw new FileNotFoundException($"There is no good copy of {file} any more.");
        foreach (string part in new[] { "-wal", "-shm", "" }) LayAside(file + part, aside + part);
        File.Move(ready, file);
        foreach (string copy in Of(file))
        {
            if (!IsSound(copy)) LayAside(copy, $"{file}.damaged-copy-{StampOf(copy)}");
            else if (!byCopy) LayAside(copy, file + FormerInfix + StampOf(copy)); // else the new crew's copies would push out those of the old one
        }
    }

    /// <summary>Whatever lies there: somebody may have put a folder in the place of the file.</summary>
    private static void LayAside(string path, string place)
    {
        if (Directory.Exists(path)) Directory.Move(path, place);
        else if (File.Exists(path)) File.Move(path, place, overwrite: true);
    }

    /// <summary>The copy that is missed least: one that another soon followed, so that a few short sittings leave those of earlier days, or else the oldest.</summary>
    private static int Superfluous(string[] newestFirst)
    {
        for (int i = 1; i < newestFirst.Length; i++)
            if (MadeAt(newestFirst[i - 1]) - MadeAt(newestFirst[i]) < Next) return i;
        return newestFirst.Length - 1;
    }

    /// <returns>Whether the file is sound. A damaged one isn't copied.</returns>
    private static bool MakeAt(string place, string file, DateTime changed)
    {
        string passing = file + ".copying";
        File.Delete(passing);
        try
        {
            if (!Copy(file, passing)) return false;
            File.SetLastWriteTimeUtc(passing, changed); // a copy is as old as what it holds, whatever the clock said meanwhile
            File.Move(passing, place, overwrite: true);
            return true;
        }
        finally
        {
            File.Delete(passing); // half a copy would take the room that the save needs
        }
    }

    private static bool Copy(string file, string copy)
    {
        using var source = Database.Open(file);
        using var target = Database.Open(copy);
        source.BackupDatabase(target);
        return SaveCheck.IsSound(target);
    }

    private static string StampOf(string copy) => copy[^Stamp.Length..];

    private static DateTime MadeAt(string copy) =>
        DateTime.TryParseExact(StampOf(copy), Stamp, CultureInfo.InvariantCulture, DateTimeStyles.None, out var made) ? made : default;

    private static string Now => DateTime.UtcNow.ToString(Stamp, CultureInfo.InvariantCulture);

    private static bool IsFromFuture(string copy) => string.CompareOrdinal(StampOf(copy), Now) > 0;

    private static bool IsSound(string copy)
    {
        if (new FileInfo(copy).Length == 0) return false; // which would pass for a sound file without tables
        try
        {
            using var connection = Database.Open(copy);
            return SaveCheck.IsSound(connection, isHurried: false); // it may hold the very damage that it is to help against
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
