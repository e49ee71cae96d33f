using System.Security.Cryptography;

namespace Server.Accounts;

// Addresses and passwords with which players take their game to another device.
internal sealed partial class AccountBook
{
    private const int PasswordRounds = 100_000, SaltLength = 16;
    private const int MostTries = 5, PauseSeconds = 10 * 60;

    /// <summary>A password as it is kept. Making it takes long.</summary>
    public static byte[] Seal(string password)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(SaltLength);
        return [.. salt, .. Stretch(password, salt)];
    }

    /// <summary>Gives the device's player an address, in place of an earlier one. False if somebody else has it.</summary>
    public bool SetEmail(string device, long player, string email, byte[] password)
    {
        if (database.Query("SELECT player FROM accounts WHERE email = $1 AND player <> $2", static row => row.GetInt64(0), email, player).Count > 0) return false;
        database.Run("UPDATE accounts SET email = NULL, password = NULL WHERE player = $1", player);
        database.Run("UPDATE accounts SET email = $1, password = $2 WHERE device = $3", email, password, device);
        return true;
    }

    /// <summary>Whether an address leads to the player.</summary>
    public bool HasEmail(long player) => database.Query("SELECT 1 FROM accounts WHERE player = $1 AND email IS NOT NULL", static row => row.GetInt64(0), player).Count > 0;

    /// <summary>The player with that address and password. Takes long.</summary>
    public long? CheckEmail(string email, string password)
    {
        var found = database.Query("SELECT password, player FROM accounts WHERE email = $1",
            static row => (Password: row.GetFieldValue<byte[]>(0), Player: row.GetInt64(1)), email);
        // Unknown addresses take as long as known ones.
        byte[] kept = found.Count == 1 ? found[0].Password : new byte[SaltLength + SHA256.HashSizeInBytes];
        bool right = CryptographicOperations.FixedTimeEquals(kept.AsSpan(SaltLength), Stretch(password, kept[..SaltLength]));
        return right && found.Count == 1 ? found[0].Player : null;
    }

    /// <summary>
    /// Counts a try of something that must not be guessed, before it is known whether it is right: so many at once are no way around. After a
    /// few tries there are no more for a while.
    /// </summary>
    /// <returns>The tries so far, and the seconds until the next; 0 if this one may go on.</returns>
    public (int Tries, int Wait) Try(string what, int most = MostTries)
    {
        database.Run("DELETE FROM attempts WHERE until <= $1", Now);
        var (tries, until) = database.Query("""
            INSERT INTO attempts VALUES ($1, 1, $2) ON CONFLICT (what) DO UPDATE SET
            until = CASE WHEN tries < $3 THEN excluded.until ELSE until END, tries = MIN(tries, $3) + 1 RETURNING tries, until
            """, static row => (row.GetInt32(0), row.GetInt64(1)), Hash(what), Now + PauseSeconds, most)[0];
        return (Math.Min(tries, most), tries > most ? (int)(until - Now) : 0);
    }

    /// <summary>It was right.</summary>
    public void Forgive(string what) => database.Run("DELETE FROM attempts WHERE what = $1", Hash(what));

    private static byte[] Stretch(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, PasswordRounds, HashAlgorithmName.SHA256, SHA256.HashSizeInBytes);
}
