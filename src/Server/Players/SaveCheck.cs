using System.Buffers.Binary;
using System.Text.Json;
using System.Text.Unicode;
using Engine;
using Microsoft.Data.Sqlite;

namespace Server.Players;

/// <summary>Whether a save can be played on: the file is whole, and all that is stored in it can be read. Opening and copying ask the same.</summary>
internal static class SaveCheck
{
    /// <summary>Each build believes only itself: what one can't read may be good for another.</summary>
    private static readonly int Blame = (typeof(SaveCheck).Module.ModuleVersionId.GetHashCode() ^ typeof(Json_Unit).Module.ModuleVersionId.GetHashCode()) | 1;

    /// <summary>
    /// Whether a newer version of the game has played on a save. It is read from the file's first bytes, since whoever opens a database may write to it.
    /// </summary>
    public static bool IsNewer(string file)
    {
        const int version = 60; // where each such file has its "user_version"
        Span<byte> head = stackalloc byte[version + sizeof(int)];
        try
        {
            using var save = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            return save.ReadAtLeast(head, head.Length, throwOnEndOfStream: false) == head.Length && head.StartsWith("SQLite format 3\0"u8)
                && BinaryPrimitives.ReadInt32BigEndian(head[version..]) > Boards.Edition;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false; // what is wrong will be told by whoever opens it
        }
    }

    /// <param name="isHurried">Trusts records that look well, of which a few may still be unreadable.</param>
    /// <exception cref="SqliteException">The file is so damaged that it can't be asked.</exception>
    public static bool IsSound(SqliteConnection connection, bool isHurried = true)
    {
        if (FindDamage(connection, isHurried) is not { } damage) return true;
        EngineLog.Warning($"The saved game {connection.DataSource} is damaged: {damage}");
        return false;
    }

    /// <summary>A record turned out to be unreadable after all. From now on the file counts as damaged, and so does each copy of it.</summary>
    public static void Condemn(Database database) => database.Run($"PRAGMA application_id = {Blame}");

    private static string? FindDamage(SqliteConnection connection, bool isHurried)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA quick_check(1)";
        if (command.ExecuteScalar() is not "ok" and var answer) return $"{answer}";
        command.CommandText = "PRAGMA application_id";
        if (command.ExecuteScalar() is long blame && blame == Blame) return "a record could not be read";
        command.CommandText = "SELECT player, section, key, value FROM state";
        using var rows = command.ExecuteReader();
        Holdings? owner = null;
        try
        {
            while (rows.Read())
            {
                byte[] value = rows.GetFieldValue<byte[]>(3);
                if (isHurried && IsPlain(value)) continue;
                if (owner?.Id != rows.GetInt64(0)) owner = Holdings.Of(rows.GetInt64(0));
                owner.Check(rows.GetString(1), rows.GetString(2), value);
            }
            return null;
        }
        catch (DamagedRecordException e)
        {
            return e.Message;
        }
    }

    /// <summary>
    /// Whether a record can be read whatever its kind is. Only the others are read for good: to get to know all kinds of records would take more time
    /// and memory than a start has.
    /// </summary>
    private static bool IsPlain(ReadOnlySpan<byte> record)
    {
        if (!Utf8.IsValid(record)) return false;
        var reader = new Utf8JsonReader(record);
        try
        {
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject) return false;
            while (reader.Read())
            {
                if (reader.TokenType == JsonTokenType.Number && !(reader.TryGetInt32(out int number) && number >= 0)) return false;
                if (reader.TokenType == JsonTokenType.PropertyName && reader.ValueSpan is [>= (byte)'0' and <= (byte)'9', ..]) return false; // all of them have to be numbers
            }
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
