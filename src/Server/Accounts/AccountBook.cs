using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Server.Players;

namespace Server.Accounts;

/// <summary>Who asks: a device, the player it belongs to and the token that proves it.</summary>
internal sealed record Identity(string Device, long Player, string Token)
{
    /// <summary>The player has signed in on another device since.</summary>
    public bool IsLeft { get; set; }
}

/// <summary>Devices, their secrets and the access tokens given out. Secrets and passwords are kept as hashes only.</summary>
internal sealed partial class AccountBook(Database database, ServerOptions options)
{
    private readonly ConcurrentDictionary<string, (Identity Who, DateTimeOffset Until)> tokens = new();

    /// <summary>New players from one address before it has to pause. Schools and cafés share one.</summary>
    public const int MostNewcomers = 100;

    /// <summary>Makes a new player with a device. Null if too many came from the same address.</summary>
    public string? Register(string secret, string sender, string? device = null) =>
        Try("newcomers from " + sender, MostNewcomers).Wait > 0
            ? null
            : AddDevice(secret, database.Query("SELECT 1 + COALESCE(MAX(player), 0) FROM accounts", static row => row.GetInt64(0))[0], device);

    /// <summary>Gives an existing player one more device.</summary>
    public string AddDevice(string secret, long player, string? device = null)
    {
        device ??= Guid.NewGuid().ToString();
        database.Run("INSERT INTO accounts (device, secret, player) VALUES ($1, $2, $3)", device, Hash(secret), player);
        return device;
    }

    /// <summary>Gives a device to another player. Its sessions end, since they speak for the former one.</summary>
    public void HandOver(Identity who, long player)
    {
        // The former player keeps an entry, which nobody has the secret of: numbers of new players follow the highest, and an address stays theirs.
        byte[] secret = database.Query("SELECT secret FROM accounts WHERE device = $1", static row => row.GetFieldValue<byte[]>(0), who.Device)[0];
        database.Run("UPDATE accounts SET device = $1, secret = $2 WHERE device = $3", Guid.NewGuid().ToString(), Hash(Guid.NewGuid().ToString()), who.Device);
        database.Run("INSERT INTO accounts (device, secret, player) VALUES ($1, $2, $3)", who.Device, secret, player);
        foreach (var (token, entry) in tokens)
            if (entry.Who.Device == who.Device) tokens.TryRemove(token, out _);
    }

    /// <summary>The player of a device, if the secret is its own.</summary>
    public long? Check(string device, string secret)
    {
        var found = database.Query("SELECT secret, player FROM accounts WHERE device = $1",
            static row => (Secret: row.GetFieldValue<byte[]>(0), Player: row.GetInt64(1)), device);
        return found.Count == 1 && CryptographicOperations.FixedTimeEquals(found[0].Secret, Hash(secret)) ? found[0].Player : null;
    }

    public string? Authorize(string device, string secret) => Check(device, secret) is { } player ? Admit(device, player) : null;

    private string Admit(string device, long player)
    {
        string token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
        var now = options.Time.GetUtcNow();
        foreach (var (old, entry) in tokens)
            if (entry.Until < now) tokens.TryRemove(old, out _);
        tokens[token] = (new Identity(device, player, token), now + options.TokenLife);
        return token;
    }

    /// <summary>The player begins to play here. What other devices know of the game is out of date from now on.</summary>
    public void Arrive(Identity here)
    {
        foreach (var (who, _) in tokens.Values)
            if (who.Player == here.Player && who.Device != here.Device) who.IsLeft = true;
    }

    /// <summary>Ends all sessions. Their clients ask for new tokens by themselves.</summary>
    public void ForgetTokens() => tokens.Clear();

    public int TokenSeconds => (int)options.TokenLife.TotalSeconds;

    public Identity? Find(string? token) =>
        token is not null && tokens.TryGetValue(token, out var entry) && entry.Until > options.Time.GetUtcNow() ? entry.Who : null;

    /// <summary>Makes a code with which another device may take the player over, once.</summary>
    public string MakePasscode(long player, int length, int seconds)
    {
        string code = RandomNumberGenerator.GetString("ABCDEFGHJKLMNPQRSTUVWXYZ23456789", length);
        database.Run("DELETE FROM passcodes WHERE player = $1 OR until < $2", player, Now);
        database.Run("INSERT INTO passcodes VALUES ($1, $2, $3)", Hash(code), player, Now + seconds);
        return code;
    }

    public long? TakePasscode(string code)
    {
        var found = database.Query("SELECT player FROM passcodes WHERE code = $1 AND until >= $2", static row => row.GetInt64(0), Hash(code), Now);
        database.Run("DELETE FROM passcodes WHERE code = $1", Hash(code));
        return found.Count == 1 ? found[0] : null;
    }

    private long Now => options.Time.GetUtcNow().ToUnixTimeSeconds();

    private static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));
}
