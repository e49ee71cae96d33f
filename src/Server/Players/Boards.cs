namespace Server.Players;

/// <summary>The marks of all players, in order. They change in the transaction that changes the records behind them.</summary>
internal sealed class Boards(Database database)
{
    /// <summary>
    /// The save's version. It grows whenever stored records change their form, since an older game would lose or misread something of them, and when
    /// they get marks that they didn't have: the players of older saves are then marked once more.
    /// </summary>
    public const int Edition = 4;

    public bool AreOld => database.Query("PRAGMA user_version", static row => row.GetInt32(0))[0] < Edition;

    public void Clear()
    {
        database.Run("DELETE FROM marks");
        database.Run($"PRAGMA user_version = {Edition}");
    }

    /// <summary>Puts down what changed since a player's records were last looked at.</summary>
    public void Follow(Holdings holdings)
    {
        foreach (var section in holdings.Sections.Values.Where(static section => section.IsChanged))
            foreach (var (key, marks) in section.TakeMarks()) Write(holdings.Id, section.Name, key, marks);
    }

    public void Write(long player, string section, string key, Mark[] marks)
    {
        database.Run("DELETE FROM marks WHERE player = $1 AND section = $2 AND key = $3", player, section, key);
        foreach (var (board, score) in marks) database.Run("INSERT INTO marks VALUES ($1, $2, $3, $4, $5)", player, section, key, board, score);
    }

    /// <param name="below">Only players with smaller ids count.</param>
    public List<(long Player, long Score)> First(string board, long below, int count) => database.Query(
        "SELECT player, score FROM marks WHERE board = $1 AND player < $2 ORDER BY score DESC, player LIMIT $3", static row => (row.GetInt64(0), row.GetInt64(1)), board, below, count);

    public int Count(string board, long below) => (int)Number("SELECT COUNT(*) FROM marks WHERE board = $1 AND player < $2", board, below);

    /// <summary>How many have more, or as much and a smaller id.</summary>
    public int CountAhead(string board, long below, long score, long player) => (int)(Number("SELECT COUNT(*) FROM marks WHERE board = $1 AND player < $2 AND score > $3", board, below, score)
        + Number("SELECT COUNT(*) FROM marks WHERE board = $1 AND player < $2 AND score = $3 AND player < $4", board, below, score, player));

    /// <summary>Players on boards that begin so, those on the shortest first.</summary>
    public List<long> On(string beginning, int count) => database.Query(
        "SELECT player FROM marks WHERE board >= $1 AND board < $2 ORDER BY LENGTH(board), player LIMIT $3", static row => row.GetInt64(0), beginning, beginning + "\U0010FFFF", count);

    /// <summary>What each player on a board has there.</summary>
    public Dictionary<long, long> Scores(string board, long below) => database.Query(
        "SELECT player, score FROM marks WHERE board = $1 AND player < $2", static row => (row.GetInt64(0), row.GetInt64(1)), board, below).ToDictionary();

    private long Number(string sql, params object?[] values) => database.Query(sql, static row => row.GetInt64(0), values)[0];
}
