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
    private static readonly Lock Gate = new();
    private static readonly HashSet<Trouble> Known = [];
    private static readonly List<Trouble> Untold = [];

    /// <summary>Something that the program was installed with is missing or can't be read, so the game won't get far. It can't mend that.</summary>
    public static volatile bool IsInstallationDamaged;

    /// <summary>Something waits to be told.</summary>
    public static bool AreUntold
    {
        get
        {
            lock (Gate) return Untold.Count > 0;
        }
    }

    public static void Note(Trouble trouble)
    {
        lock (Gate)
        {
            if (Known.Add(trouble)) Untold.Add(trouble);
        }
    }

    /// <summary>It has passed. Whoever hasn't been told needn't be.</summary>
    public static void TakeBack(Trouble trouble)
    {
        lock (Gate)
        {
            if (Untold.Remove(trouble)) Known.Remove(trouble);
        }
    }

    public static bool TryTake(out Trouble trouble)
    {
        lock (Gate)
        {
            trouble = Untold.OrderBy(static one => one is Trouble.SettingsUnsaved).FirstOrDefault(); // a full disk spoils both, and the crew matters more
            if (!Untold.Remove(trouble)) return false;
            if (trouble is Trouble.DiskFull or Trouble.SaveUnwritable) Known.Remove(trouble); // the next step that is lost is told, too
            return true;
        }
    }
}
