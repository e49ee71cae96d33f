namespace Server.Players;

/// <summary>An answer as it was first given.</summary>
internal sealed record KeptAnswer(int Status, byte[]? Body);

/// <summary>Loads players, keeps them in memory and saves what a call changed together with its answer, in the caller's transaction, and only there.</summary>
internal sealed partial class PlayerBook
{
    /// <summary>A client sends one request after another, so a retry is never far back.</summary>
    private const int KeptAnswers = 16;

    /// <summary>Beyond these, those who were away longest leave the memory.</summary>
    public const int MostLoaded = 400;

    private readonly Database database;
    private readonly Boards boards;
    private readonly Dictionary<long, Holdings> loaded = [];

    // Whatever the running transaction was handed, and so may have changed.
    private readonly HashSet<Holdings> open = [];
    private long turn;

    public PlayerBook(Database database)
    {
        this.database = database;
        boards = new Boards(database);
        database.ChangedElsewhere += loaded.Clear;
        if (!boards.AreOld) return;
        if (Ids().Length > 0) SaveCopies.KeepForOlder(database.FileName);
        database.Transaction(MarkAll, undo: Forget);
        database.Run("PRAGMA wal_checkpoint(TRUNCATE)"); // older games look for the version in the file itself
    }

    public Commons Commons => Open(Commons.Owner, static _ => new Commons());

    public PlayerState Get(long id) => Open(id, static id => new PlayerState(id));

    public bool Knows(long id) => id != Commons.Owner
        && (loaded.ContainsKey(id) || database.Query("SELECT 1 FROM state WHERE player = $1 LIMIT 1", static _ => true, id).Count > 0);

    /// <summary>All players, also those whom this transaction made.</summary>
    public long[] Ids() => [.. database.Query("SELECT DISTINCT player FROM state", static row => row.GetInt64(0))
        .Union(open.Select(static holdings => holdings.Id)).Where(static id => id != Commons.Owner).Order()];

    /// <summary>The boards, as the running transaction leaves them.</summary>
    public Boards Boards
    {
        get
        {
            foreach (var holdings in open) boards.Follow(holdings);
            return boards;
        }
    }

    /// <summary>Forgets what a failed call may have changed.</summary>
    public void Forget()
    {
        foreach (var holdings in open) loaded.Remove(holdings.Id);
        open.Clear();
    }

    /// <summary>A transaction begins: what the one before was handed is in the file.</summary>
    public void Begin()
    {
        open.Clear();
        turn++;
        if (loaded.Count <= MostLoaded) return;
        // Some more than needed, so that not every newcomer brings the search about.
        foreach (var away in loaded.Values.OrderBy(static holdings => holdings.LastTurn).Take(loaded.Count - MostLoaded * 3 / 4).ToArray()) loaded.Remove(away.Id);
    }

    public KeptAnswer? FindAnswer(string asker, string request) => database.Query(
        "SELECT status, body FROM answers WHERE asker = $1 AND request = $2",
        static row => new KeptAnswer(row.GetInt32(0), row.IsDBNull(1) ? null : row.GetFieldValue<byte[]>(1)), asker, request).FirstOrDefault();

    public void Save(string asker, string request, KeptAnswer answer)
    {
        foreach (var holdings in open) Store(holdings);
        // A question that changed nothing can be answered anew.
        if (database.IsChanged && request.Length > 0) Keep(asker, request, answer);
    }

    private void Store(Holdings holdings)
    {
        boards.Follow(holdings);
        foreach (var section in holdings.Sections.Values.Where(static section => section.IsChanged))
        {
            foreach (var (key, value) in section.Changes()) Write(holdings.Id, section.Name, key, value);
            section.Settle();
        }
    }

    /// <summary>Finds the marks of players who were saved before there were any.</summary>
    private bool MarkAll()
    {
        boards.Clear();
        foreach (long id in Ids())
        {
            var player = new PlayerState(id);
            foreach (var (section, key, value) in RowsOf(id))
            {
                player.Load(section, key, value);
                if (player.Sections.GetValueOrDefault(section)?.MarksOf(key) is { Length: > 0 } marks) boards.Write(id, section, key, marks);
            }
        }
        return true;
    }

    private List<(string Section, string Key, byte[] Value)> RowsOf(long id) => database.Query("SELECT section, key, value FROM state WHERE player = $1",
        static row => (row.GetString(0), row.GetString(1), row.GetFieldValue<byte[]>(2)), id);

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

    private T Open<T>(long id, Func<long, T> empty) where T : Holdings
    {
        if (!loaded.TryGetValue(id, out var holdings)) loaded[id] = holdings = Load(empty(id));
        holdings.LastTurn = turn;
        open.Add(holdings);
        return (T)holdings;
    }

    private Holdings Load(Holdings holdings)
    {
        foreach (var (section, key, value) in RowsOf(holdings.Id)) holdings.Load(section, key, value);
        return holdings;
    }
}
