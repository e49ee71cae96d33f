using Server.Players;

namespace Server;

/// <summary>The file with the players can't be read, or is gone though there were copies of it. Nothing was changed yet.</summary>
public sealed class DamagedSaveException(string file) : IOException($"The saved game {file} is damaged.")
{
    /// <summary>There is nothing in its place, as when somebody has deleted it.</summary>
    public bool IsGone { get; } = !Path.Exists(file);

    /// <summary>When the newest good copy was made, in local time; null if there is none.</summary>
    public DateTime? CopyMade { get; } = SaveCopies.NewestSound(file) is { } copy ? File.GetLastWriteTime(copy) : null;

    /// <summary>Lays the damaged file aside and puts the newest good copy in its place.</summary>
    public void TakeCopy() => SaveCopies.Replace(file, byCopy: true);

    /// <summary>Lays the damaged file aside, so that the next start begins a new game.</summary>
    public void BeginAnew() => SaveCopies.Replace(file, byCopy: false);
}
