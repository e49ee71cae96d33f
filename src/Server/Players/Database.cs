using Engine;
using Microsoft.Data.Sqlite;
using Server.Hosting;

namespace Server.Players;

/// <summary>One file with everything the server knows. A commit survives the process that made it.</summary>
internal sealed class Database : IDisposable
{
    private const string Schema = """
        PRAGMA synchronous = NORMAL;
        CREATE TABLE IF NOT EXISTS accounts (device TEXT PRIMARY KEY, secret BLOB NOT NULL, player INTEGER NOT NULL, email TEXT UNIQUE, password BLOB) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS home (place INTEGER PRIMARY KEY, player INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS passcodes (code BLOB PRIMARY KEY, player INTEGER NOT NULL, until INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS launches (token BLOB PRIMARY KEY, viewer TEXT NOT NULL, until INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS links (network TEXT, id TEXT, player INTEGER NOT NULL, PRIMARY KEY (network, id)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS attempts (what BLOB PRIMARY KEY, tries INTEGER NOT NULL, until INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS state (player INTEGER, section TEXT, key TEXT, value BLOB NOT NULL, PRIMARY KEY (player, section, key)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS marks (player INTEGER, section TEXT, key TEXT, board TEXT, score INTEGER NOT NULL, PRIMARY KEY (player, section, key, board)) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS boards ON marks (board, score DESC, player);
        CREATE TABLE IF NOT EXISTS answers (asker TEXT, request TEXT, number INTEGER NOT NULL, status INTEGER NOT NULL, body BLOB, PRIMARY KEY (asker, request)) WITHOUT ROWID;
        DELETE FROM home WHERE FALSE; -- fails if the file can't be written, which none of the above does once it has all that
        """;

    private const int ReadOnly = 8, InputOutput = 10, Corrupt = 11, Full = 13, CantOpen = 14, NotADatabase = 26;

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> prepared = [];
    private int changedRows;
    private long version;

    /// <exception cref="DamagedSaveException">The file has to be replaced first.</exception>
    /// <exception cref="NoWayException">A newer version of the game has played on it. Nothing was touched.</exception>
    public Database(string file)
    {
        FileName = file;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        if (new FileInfo(file) is not { Exists: true, Length: > 0 } && SaveCopies.Of(file).Length > 0) throw Unplayable(file);
        if (SaveCheck.IsNewer(file)) throw new NoWayException("SAVE_NEWER");
        Unlock(file);
        connection = Open(file);
        try
        {
            LayOut(connection);
            if (SaveCheck.IsSound(connection)) return;
        }
        catch (SqliteException e) when (TroubleBehind(e) is Trouble.SaveDamaged)
        {
            // Told below, like damage that is found by looking for it.
        }
        catch
        {
            connection.Dispose();
            throw;
        }
        connection.Dispose();
        throw Unplayable(file);
    }

    public string FileName { get; }

    /// <summary>Whether the running transaction has written anything.</summary>
    public bool IsChanged => changedRows > 0;

    /// <summary>Raised when another process, such as a second window of the game, wrote to the file since the last transaction.</summary>
    public event Action? ChangedElsewhere;

    /// <summary>Does everything or, if an exception comes out, nothing. Other threads wait.</summary>
    /// <param name="undo">Takes back what the work did elsewhere, before anybody else's turn.</param>
    public T Transaction<T>(Func<T> work, Action undo)
    {
        lock (connection)
        {
            Run("BEGIN IMMEDIATE");
            changedRows = 0;
            try
            {
                long current = Query("PRAGMA data_version", static row => row.GetInt64(0))[0];
                if (current != version) ChangedElsewhere?.Invoke();
                version = current;
                T result = work();
                Run("COMMIT");
                return result;
            }
            catch (Exception e)
            {
                undo();
                RollBack();
                if (e is DamagedRecordException) SaveCheck.Condemn(this);
                throw;
            }
        }
    }

    /// <summary>A full disk, for one, ends the transaction by itself. That there is nothing to take back must not hide what went wrong.</summary>
    private void RollBack()
    {
        try
        {
            Run("ROLLBACK");
        }
        catch (SqliteException e)
        {
            EngineLog.Info($"Nothing to roll back: {e.Message}");
        }
    }

    /// <summary>Parameters are called $1, $2 and so on.</summary>
    public int Run(string sql, params object?[] values)
    {
        lock (connection)
        {
            int rows = Prepare(sql, values).ExecuteNonQuery();
            changedRows += Math.Max(0, rows);
            return rows;
        }
    }

    public List<T> Query<T>(string sql, Func<SqliteDataReader, T> read, params object?[] values)
    {
        lock (connection)
        {
            var rows = new List<T>();
            using var reader = Prepare(sql, values).ExecuteReader();
            while (reader.Read()) rows.Add(read(reader));
            return rows;
        }
    }

    public static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    /// <summary>Begins a file without players.</summary>
    public static void Create(string file)
    {
        using var connection = Open(file);
        LayOut(connection);
    }

    /// <summary>What the player has to hear when the file itself is to blame.</summary>
    public static Trouble? TroubleBehind(Exception e) => e switch
    {
        SqliteException { SqliteErrorCode: Full } => Trouble.DiskFull,
        SqliteException { SqliteErrorCode: ReadOnly or InputOutput or CantOpen } => Trouble.SaveUnwritable,
        SqliteException { SqliteErrorCode: Corrupt or NotADatabase } or DamagedRecordException => Trouble.SaveDamaged,
        _ => null,
    };

    public void Dispose()
    {
        foreach (var command in prepared.Values) command.Dispose();
        connection.Dispose();
    }

    /// <summary>With what a newer version has copied, only that one can help.</summary>
    private static Exception Unplayable(string file) => SaveCopies.Of(file).Any(SaveCheck.IsNewer) ? new NoWayException("SAVE_NEWER") : new DamagedSaveException(file);

    /// <summary>The parts that are made beside a read-only save are read-only, too. Once the player may write to the save, they have to follow it.</summary>
    private static void Unlock(string file)
    {
        if (!File.Exists(file) || new FileInfo(file).IsReadOnly) return;
        foreach (var part in new[] { "-wal", "-shm" }.Select(end => new FileInfo(file + end)).Where(static part => part is { Exists: true, IsReadOnly: true }))
        {
            try
            {
                part.IsReadOnly = false;
            }
            catch (UnauthorizedAccessException e)
            {
                EngineLog.Warning($"{part} stays read-only: {e.Message}"); // which keeps the save from being opened, and is told then
            }
        }
    }

    private static void LayOut(SqliteConnection connection)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA journal_mode = WAL"; // by itself: after a command that answers, the driver keeps failures of the next ones to itself
        command.ExecuteNonQuery();
        command.CommandText = Schema;
        command.ExecuteNonQuery();
    }

    private SqliteCommand Prepare(string sql, object?[] values)
    {
        if (!prepared.TryGetValue(sql, out var command))
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            for (int i = 1; i <= values.Length; i++) command.Parameters.Add(new SqliteParameter("$" + i, null));
            prepared[sql] = command;
        }
        for (int i = 0; i < values.Length; i++) command.Parameters[i].Value = values[i] ?? DBNull.Value;
        return command;
    }
}
