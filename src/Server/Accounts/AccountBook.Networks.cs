namespace Server.Accounts;

// Accounts of social networks that lead to a player, one of each network.
internal sealed partial class AccountBook
{
    public long? PlayerBehind(string network, string id) =>
        database.Query("SELECT player FROM links WHERE network = $1 AND id = $2", static row => (long?)row.GetInt64(0), network, id).SingleOrDefault();

    public string? LinkOf(string network, long player) =>
        database.Query("SELECT id FROM links WHERE network = $1 AND player = $2", static row => row.GetString(0), network, player).SingleOrDefault();

    /// <summary>In place of an earlier one.</summary>
    public void Link(string network, string id, long player)
    {
        database.Run("DELETE FROM links WHERE network = $1 AND (player = $2 OR id = $3)", network, player, id);
        database.Run("INSERT INTO links VALUES ($1, $2, $3)", network, id, player);
    }
}
