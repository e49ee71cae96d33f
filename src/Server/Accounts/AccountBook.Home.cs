namespace Server.Accounts;

// Who plays in the game that this server is part of. They need no proof but that game's own files, so nothing of this can be asked for over a line.
internal sealed partial class AccountBook
{
    private const int Here = 0;

    public long? PlayerAtHome => database.Query("SELECT player FROM home WHERE place = $1", static row => (long?)row.GetInt64(0), Here).SingleOrDefault();

    /// <summary>Writes only when it is somebody else than before.</summary>
    public void NoteAtHome(long player) =>
        database.Run("INSERT INTO home VALUES ($1, $2) ON CONFLICT (place) DO UPDATE SET player = excluded.player WHERE player <> excluded.player", Here, player);

    /// <summary>Those who signed in with a device, the first first.</summary>
    public long[] Players => [.. database.Query("SELECT DISTINCT player FROM accounts ORDER BY player", static row => row.GetInt64(0))];
}
