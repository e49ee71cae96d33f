using System.Collections.Concurrent;

namespace Engine;

/// <summary>Trouble that the game outlives, but of which the player should know.</summary>
public enum Trouble
{
    SettingsUnreadable,
    SettingsUnsaved,
    DamagedDownload,
    DiskFull,
    SaveUnwritable,
    SaveDamaged,
    SaveUncopied,
    PlayerUnsaved,
}

/// <summary>Keeps trouble until there is a good moment to tell of it; most kinds once a run.</summary>
public static class Troubles
{
    private static readonly ConcurrentDictionary<Trouble, bool> Known = [];
    private static readonly ConcurrentQueue<Trouble> Untold = [];

    /// <summary>Something that the program was installed with is missing or can't be read, so the game won't get far. It can't mend that.</summary>
    public static volatile bool IsInstallationDamaged;

    public static void Note(Trouble trouble)
    {
        if (Known.TryAdd(trouble, true)) Untold.Enqueue(trouble);
    }

    public static bool TryTake(out Trouble trouble)
    {
        if (!Untold.TryDequeue(out trouble)) return false;
        if (trouble is Trouble.SettingsUnsaved && !Untold.IsEmpty) // a full disk spoils both, and the crew matters more
        {
            Untold.Enqueue(trouble);
            return TryTake(out trouble);
        }
        if (trouble is Trouble.DiskFull or Trouble.SaveUnwritable) Known.TryRemove(trouble, out _); // the next step that is lost is told, too
        return true;
    }
}
