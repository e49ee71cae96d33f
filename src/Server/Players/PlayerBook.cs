using System.Collections.Concurrent;

namespace Server.Players;

/// <summary>An answer as it was first given.</summary>
internal sealed record KeptAnswer(int Status, byte[]? Body);

/// <summary>Loads players, keeps them in memory and saves what a call changed together with its answer, in the caller's transaction.</summary>
internal sealed class PlayerBook
{
    /// <summary>A client sends one request after another, so a retry is never far back.</summary>
    private const int KeptAnswers = 16;

    private readonly Database database;
    private readonly ConcurrentDictionary<long, PlayerState> loaded = new();

    public PlayerBook(Database database)
    {
        this.database = database;
        database.ChangedElsewhere += loaded.Clear;
    }

    public PlayerState Get(long id) => loaded.GetOrAdd(id, Load);

    /// <summary>Forgets what a failed call may have changed.</summary>
    public void Forget(long id) => loaded.TryRemove(id, out _);

    public KeptAnswer? FindAnswer(string asker, string request) => database.Query(
        "SELECT status, body FROM answers WHERE asker = $1 AND request = $2",
        static row => new KeptAnswer(row.GetInt32(0), row.IsDBNull(1) ? null : row.GetFieldValue<byte[]>(1)), asker, request).FirstOrDefault();

    public void Save(PlayerState? player, string asker, string request, KeptAnswer answer)
    {
        foreach (var section in player?.Sections.Values ?? Enumerable.Empty<ISection>())
        {
            foreach (var (key, value) in section.Changes()) Write(player!.Id, section.Name, key, value);
            section.Settle();
        }
        // A question that changed nothing can be answered anew.
        if (database.IsChanged && request.Length > 0) Keep(asker, request, answer);
    }

    private void Write(long player, string section, string key, byte[]? value)
    {
        if (value is null) database.Run("DELETE FROM state WHERE player = $1 AND section = $2 AND key = $3", player, section, key);
        else database.Run("INSERT OR REPLACE INTO state VALUES ($1, $2, $3, $4)", player, section, key, value);
    }

    private void Keep(string asker, string request, KeptAnswer answer)
    {
        database.Run("""
            INSERT INTO answers SELECT $1, $2, 1 + COALESCE(MAX(number), 0), $3, $4 FROM answers WHERE asker = $1
            """, asker, request, answer.Status, answer.Body);
        database.Run("DELETE FROM answers WHERE asker = $1 AND number <= (SELECT MAX(number) FROM answers WHERE asker = $1) - $2", asker, KeptAnswers);
    }

    private PlayerState Load(long id)
    {
        var player = new PlayerState(id);
        var rows = database.Query("SELECT section, key, value FROM state WHERE player = $1",
            static row => (Section: row.GetString(0), Key: row.GetString(1), Value: row.GetFieldValue<byte[]>(2)), id);
        foreach (var (section, key, value) in rows)
            if (player.Sections.TryGetValue(section, out var known)) known.Load(key, value);
        return player;
    }
}
