using System.Globalization;
using System.Security.Cryptography;

namespace Server.Accounts;

// Players whom a store names. No store can be asked from here, so this server plays one: it gives out what a launcher passes on to the game.
internal sealed partial class AccountBook
{
    private const int LaunchSeconds = 24 * 60 * 60;

    /// <summary>A token that proves for a day, and as long as the game keeps it, that the store's player of that number plays.</summary>
    public string Launch(int viewer)
    {
        string token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
        database.Run("DELETE FROM launches WHERE until < $1", Now);
        database.Run("INSERT INTO launches VALUES ($1, $2, $3)", Hash(token), viewer.ToString(CultureInfo.InvariantCulture), Now + LaunchSeconds);
        return token;
    }

    /// <summary>Whether the store gave out that token for that player. It holds for another day then.</summary>
    public bool KeepLaunch(string viewer, string token) =>
        database.Run("UPDATE launches SET until = $1 WHERE token = $2 AND viewer = $3 AND until >= $4", Now + LaunchSeconds, Hash(token), viewer, Now) == 1;

    /// <summary>An access token for the store's player, who has a game here from the first time on. Null if too many newcomers came from the same address.</summary>
    public string? Welcome(string viewer, string sender)
    {
        long? player = PlayerOf(viewer);
        if (player is null && Register(Guid.NewGuid().ToString(), sender, viewer) is not null) player = PlayerOf(viewer);
        return player is { } known ? Admit(viewer, known) : null;
    }

    private long? PlayerOf(string device) => database.Query("SELECT player FROM accounts WHERE device = $1", static row => (long?)row.GetInt64(0), device).SingleOrDefault();
}
