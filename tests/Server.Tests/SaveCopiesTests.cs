/*
 * Spoils save files in a temporary folder and checks what can be got back from their copies. Tests
 * add rows with Write, copy the file with SaveCopies.Make and damage it with Harm or Spoil;
 * opening a Database then throws a DamagedSaveException, whose TakeCopy goes on from a copy and
 * whose BeginAnew starts empty. Rows opens the save once more, so it also proves that it can be
 * opened. SaveCopies.Of lists copies with the newest first, and tests change their names and file
 * times to make them look older.
 */
using Microsoft.Data.Sqlite;
using Server.Players;

namespace Server.Tests;

/// <summary>What is left of a player's progress when the disk spoils the file.</summary>
public sealed class SaveCopiesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tessaril-save").FullName;

    private string Save => Path.Combine(folder, "server.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("noise")]
    [InlineData("noise in the header")]
    [InlineData("cut")]
    [InlineData("empty")]
    [InlineData("gone")]
    [InlineData("a folder")]
    [InlineData("one record")]
    public void A_damaged_save_is_kept_aside_and_goes_on_from_its_newest_copy(string harm)
    {
        Write("first");
        SaveCopies.Make(Save);
        Write("second");
        File.SetLastWriteTimeUtc(SaveCopies.Of(Save)[0], DateTime.UtcNow.AddHours(-2)); // clocks of files are coarse
        // The name carries the time to the second. Renamed, the copy with "first" alone is plainly
        // older than the next, which holds "first" and "second"; "third" is in no copy and will be
        // lost.
        File.Move(SaveCopies.Of(Save)[0], Save + ".copy-20000101-000000");
        SaveCopies.Make(Save);
        Write("third");
        Harm(harm);

        var damage = Assert.Throws<DamagedSaveException>(() => new Database(Save));
        // For "gone" and "a folder" this is null. GetFiles lists no directories, so
        // SingleOrDefault below gives null as well, and the two still match.
        byte[]? broken = File.Exists(Save) ? File.ReadAllBytes(Save) : null;
        Assert.Equal(harm == "gone", damage.IsGone);
        damage.TakeCopy();

        Assert.NotNull(damage.CopyMade);
        Assert.Equal(["first", "second"], Rows());
        Assert.Equal(broken, Directory.GetFiles(folder, "*.damaged-????????-??????").Select(File.ReadAllBytes).SingleOrDefault());
    }

    [Fact]
    public void A_clock_that_was_ahead_keeps_nobody_from_the_newest_copy()
    {
        Write("first");
        SaveCopies.Make(Save);
        // The copy made first bears a time a month ahead, in its name and on the file. Going by
        // the latest time would bring back "first" alone.
        string early = Save + $".copy-{DateTime.UtcNow.AddDays(30):yyyyMMdd-HHmmss}";
        File.Move(SaveCopies.Of(Save)[0], early);
        File.SetLastWriteTimeUtc(early, DateTime.UtcNow.AddDays(30));
        Write("second");
        SaveCopies.Make(Save);
        Harm("noise");

        Assert.Throws<DamagedSaveException>(() => new Database(Save)).TakeCopy();

        Assert.Equal(["first", "second"], Rows());
        Assert.False(File.Exists(early));
    }

    [Theory]
    [InlineData("noise", false)]
    [InlineData("noise", true)]
    [InlineData("gone", true)]
    [InlineData("one record", true)]
    public void Whoever_begins_anew_keeps_the_copy_of_the_former_crew(string harm, bool hasCopy)
    {
        Write("first");
        if (hasCopy) SaveCopies.Make(Save);
        Harm(harm);

        var damage = Assert.Throws<DamagedSaveException>(() => new Database(Save));
        Assert.Equal(hasCopy, damage.CopyMade is not null);
        damage.BeginAnew();
        Assert.Empty(Rows());
        // Four days make more copies than are kept, so the copy of the former crew would be pushed
        // out if it still counted among them.
        PlayDays(4);

        string[] former = Directory.GetFiles(folder, "*.former-*");
        Assert.Equal(hasCopy ? 1 : 0, former.Length);
        Assert.All(former, copy => Assert.Equal(["first"], Rows(copy)));
    }

    /// <summary>
    /// Wrong punctuation, a missing brace, nothing at all, and a proper JSON null, which is no
    /// record either.
    /// </summary>
    [Theory]
    [InlineData("{\"gold\";1}")]
    [InlineData("{\"gold\":1")]
    [InlineData("")]
    [InlineData("null")]
    public void Every_kind_of_record_has_to_be_readable(string spoilt)
    {
        Write("first");
        SaveCopies.Make(Save);
        string[] good = SaveCopies.Of(Save);
        foreach (var holdings in new Holdings[] { new PlayerState(1), new Commons() })
        {
            foreach (string kind in holdings.Sections.Keys)
            {
                Spoil(Save, holdings.Id, kind, spoilt);
                // A spoilt save must not be copied, or it would push out good copies; the list has
                // to stay as it was.
                SaveCopies.Make(Save);
                Assert.Equal(good, SaveCopies.Of(Save));
                Assert.Throws<DamagedSaveException>(() => new Database(Save));
                // Takes the spoilt record out again, so that the next kind is tested by itself.
                Run(Save, "DELETE FROM state WHERE section = $1", kind);
            }
        }
        Assert.Equal(["first"], Rows());
    }

    [Fact]
    public void What_only_its_reader_finds_unreadable_is_found_at_the_next_start()
    {
        Write("first");
        SaveCopies.Make(Save);
        File.Move(SaveCopies.Of(Save)[0], Save + ".copy-20000101-000000");
        // This is proper JSON, so the save still opens, and only PlayerBook stumbles over a word
        // where a number belongs.
        Spoil(Save, 1, "player", "{\"gold\":\"much\"}");
        File.Copy(Save, Save + ".copy-20000102-000000"); // made before anybody had read it
        using (var database = new Database(Save))
            Assert.Throws<DamagedRecordException>(() => new PlayerBook(database));

        // The finding outlasts the first database: now opening fails at once. The newer copy has
        // the same bad record and must be passed over for the older one.
        Assert.Throws<DamagedSaveException>(() => new Database(Save)).TakeCopy();
        Assert.Equal(["first"], Rows());
    }

    [Fact]
    public async Task A_moment_that_cannot_be_read_is_found_when_the_clock_moves()
    {
        using (var database = new Database(Save)) _ = new PlayerBook(database); // which notes what counts on boards
        Spoil(Save, 1, "mails", "{\"mid\":1,\"post_at\":null}");
        // The record is proper JSON with null where a moment belongs. A start with the clock an
        // hour ahead has to read it, and blames the save as a whole.
        var damage = await Assert.ThrowsAsync<DamagedSaveException>(() => GameServer.Start(new() { Database = Save, Lead = TimeSpan.FromHours(1) }));
        damage.BeginAnew();
        Assert.Empty(Rows());
    }

    [Fact]
    public void A_save_is_blamed_for_a_letter_that_is_none_and_not_for_what_the_game_lacks()
    {
        var player = new PlayerState(1);
        // The byte 0xFF cannot occur in UTF-8, so the letter is unreadable although its braces and
        // quotes are in order.
        Assert.Throws<DamagedRecordException>(() => player.Check("mails", "1", [.. "{\"msg\":\""u8, 0xFF, .. "\"}"u8]));
        // Marks stands for a table that the game lacks. Check does not run into it, and Load lets
        // the exception through as it is, not as a damaged record.
        player.Sections["player"] = new Single<Json_PlayerData>("player") { Marks = static _ => throw new FileNotFoundException("A table") };
        player.Check("player", "", "{}"u8.ToArray());
        Assert.Throws<FileNotFoundException>(() => player.Load("player", "", "{}"u8.ToArray()));
    }

    [Fact]
    public void Short_sittings_push_out_each_other_and_not_the_copies_of_earlier_days()
    {
        PlayDays(5);
        string[] days = SaveCopies.Of(Save);
        Assert.Equal(3, days.Length);
        for (int i = 0; i < 4; i++)
        {
            Write("short" + i);
            SaveCopies.Make(Save);
            // The four sittings are dated 30, 25, 20 and 15 minutes ago, so they fall close
            // together.
            Date(SaveCopies.Of(Save)[0], DateTime.UtcNow.AddMinutes(5 * i - 30));
        }
        // Of three copies one is the last short sitting and two are the latest days. Only the
        // oldest day had to make way.
        Assert.Equal(days[..2], SaveCopies.Of(Save)[1..]);
    }

    [Theory]
    [InlineData("noise")]
    [InlineData("noise in the header")]
    [InlineData("cut")]
    [InlineData("empty")]
    [InlineData("one record")]
    public void A_damaged_copy_is_passed_over_and_laid_aside(string harm)
    {
        Write("first");
        SaveCopies.Make(Save);
        // The same good content lies under an older name. The newer copy is damaged next, and then
        // the save itself.
        File.Copy(SaveCopies.Of(Save)[0], Save + ".copy-20000101-000000");
        Harm(harm, SaveCopies.Of(Save)[0]);
        Harm("noise");

        Assert.Throws<DamagedSaveException>(() => new Database(Save)).TakeCopy();

        Assert.Equal(["first"], Rows());
        Assert.Equal([Save + ".copy-20000101-000000"], SaveCopies.Of(Save));
        Assert.Single(Directory.GetFiles(folder, "*.damaged-copy-*"));
    }

    [Fact]
    public void A_full_disk_is_told_as_such_and_loses_only_the_last_step()
    {
        using var database = new Database(Save);
        database.Run("INSERT INTO state VALUES (1, 'test', 'first', $1)", new byte[] { 1 });
        // With SQLite's default page size of 4,096 bytes, 30 pages are 122,880 bytes, far too few
        // for the 1 << 20 = 1,048,576 bytes written below.
        database.Query("PRAGMA max_page_count = 30", static row => row.GetInt64(0));

        var trouble = Assert.Throws<SqliteException>(() => database.Transaction(() => database.Run("INSERT INTO state VALUES (1, 'test', 'second', $1)", new byte[1 << 20]), static () => { }));

        Assert.Equal(Engine.Trouble.DiskFull, Database.TroubleBehind(trouble));
        // The failed transaction must be undone and the same connection still usable, so that one
        // more row goes in.
        Assert.Equal(1, database.Transaction(() => database.Run("INSERT INTO state VALUES (1, 'test', 'third', $1)", new byte[] { 1 }), static () => { }));
        Assert.Equal(["first", "third"], database.Query("SELECT key FROM state ORDER BY key", static row => row.GetString(0)));
    }

    [Fact]
    public void A_save_opens_again_once_it_is_no_longer_read_only()
    {
        Write("first");
        File.SetAttributes(Save, FileAttributes.ReadOnly);
        if (Record.Exception(() => new Database(Save).Dispose()) is { } trouble) // there is none for those who may write everything
            Assert.Equal(Engine.Trouble.SaveUnwritable, Database.TroubleBehind(trouble));
        // Needed before Rows opens the save, and for Dispose too, as Windows does not delete
        // read-only files.
        File.SetAttributes(Save, FileAttributes.Normal);

        Assert.Equal(["first"], Rows());
    }

    /// <summary>
    /// Damages the save, or the file given as one. "gone" and "a folder" concern the save itself,
    /// whatever one says.
    /// </summary>
    private void Harm(string harm, string? one = null)
    {
        if (harm == "one record")
        {
            // A fraction for the gold is found when the save is opened; the file around it stays
            // whole.
            Spoil(one ?? Save, 1, "player", "{\"gold\":1.2}");
            return;
        }
        if (harm is "gone" or "a folder")
        {
            File.Delete(Save);
            // The letter inside keeps the directory from being empty, so it cannot simply be
            // deleted like an empty one.
            if (harm == "a folder") File.Create(Path.Combine(Directory.CreateDirectory(Save).FullName, "letter.txt")).Dispose();
            return;
        }
        using var file = File.OpenWrite(one ?? Save);
        if (harm is "cut" or "empty") file.SetLength(harm == "cut" ? file.Length / 2 : 0);
        if (!harm.StartsWith("noise", StringComparison.Ordinal)) return;
        // Plain noise covers bytes 4096 to 8191 and spares the file's header; the other kind
        // starts at 0 and destroys it. The fixed seed gives the same bytes on each run.
        file.Position = harm == "noise" ? 4096 : 0;
        byte[] noise = new byte[4096];
        new Random(1).NextBytes(noise);
        file.Write(noise);
    }

    /// <summary>
    /// The database is closed again before returning, so that tests can copy, move or damage the
    /// file afterwards.
    /// </summary>
    private void Write(string key)
    {
        using var database = new Database(Save);
        database.Run("INSERT INTO state VALUES (1, 'test', $1, $2)", key, new byte[] { 1 });
    }

    /// <summary>A copy is made on each of so many days, the last of which was yesterday.</summary>
    private void PlayDays(int count)
    {
        // Goes from the oldest day to yesterday, so the copy just made is the newest and stands
        // first in the list when it is dated.
        for (int day = count; day > 0; day--)
        {
            Write("day" + day);
            SaveCopies.Make(Save);
            Date(SaveCopies.Of(Save)[0], DateTime.UtcNow.AddDays(-day));
        }
    }

    /// <summary>
    /// Sets the time both on the file and in its name, so that the two agree. The file comes first,
    /// as its old path is gone after the move.
    /// </summary>
    private void Date(string copy, DateTime made)
    {
        File.SetLastWriteTimeUtc(copy, made);
        File.Move(copy, $"{Save}.copy-{made:yyyyMMdd-HHmmss}");
    }

    /// <summary>Adds a record, as it may be after the disk has changed a character. The file itself stays whole.</summary>
    private static void Spoil(string file, long owner, string kind, string spoilt) =>
        Run(file, "INSERT INTO state VALUES ($1, $2, 'spoilt', $3)", owner, kind, System.Text.Encoding.UTF8.GetBytes(spoilt));

    /// <summary>
    /// Works on a plain connection, because a new Database would refuse a save that is already
    /// spoilt. The values fill $1, $2 and so on in their order.
    /// </summary>
    private static void Run(string file, string sql, params object[] values)
    {
        using var connection = Database.Open(file);
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        for (int i = 0; i < values.Length; i++) command.Parameters.AddWithValue("$" + (i + 1), values[i]);
        command.ExecuteNonQuery();
    }

    /// <summary>
    /// Gives the keys of all records, whatever their section, so a spoilt one left behind would
    /// show up too.
    /// </summary>
    private List<string> Rows(string? file = null)
    {
        using var database = new Database(file ?? Save);
        return database.Query("SELECT key FROM state ORDER BY key", static row => row.GetString(0));
    }
}
