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
    public void A_damaged_save_is_kept_aside_and_goes_on_from_its_newest_copy(string harm)
    {
        Write("first");
        SaveCopies.Make(Save);
        Write("second");
        File.SetLastWriteTimeUtc(SaveCopies.Of(Save)[0], DateTime.UtcNow.AddHours(-2)); // clocks of files are coarse
        File.Move(SaveCopies.Of(Save)[0], Save + ".copy-20000101-000000");
        SaveCopies.Make(Save);
        Write("third");
        Harm(harm);

        var damage = Assert.Throws<DamagedSaveException>(() => new Database(Save));
        byte[]? broken = File.Exists(Save) ? File.ReadAllBytes(Save) : null;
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
    public void One_can_begin_anew_with_or_without_copies(string harm, bool hasCopy)
    {
        Write("first");
        if (hasCopy) SaveCopies.Make(Save);
        Harm(harm);

        var damage = Assert.Throws<DamagedSaveException>(() => new Database(Save));
        Assert.Equal((hasCopy, harm == "gone"), (damage.CopyMade is not null, damage.IsGone));
        damage.BeginAnew();

        Assert.Empty(Rows());
        Assert.Equal(hasCopy ? 1 : 0, SaveCopies.Of(Save).Length);
    }

    [Theory]
    [InlineData("noise")]
    [InlineData("noise in the header")]
    [InlineData("cut")]
    [InlineData("empty")]
    public void A_damaged_copy_is_passed_over_and_laid_aside(string harm)
    {
        Write("first");
        SaveCopies.Make(Save);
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
        database.Query("PRAGMA max_page_count = 30", static row => row.GetInt64(0));

        var trouble = Assert.Throws<SqliteException>(() => database.Transaction(() => database.Run("INSERT INTO state VALUES (1, 'test', 'second', $1)", new byte[1 << 20]), static () => { }));

        Assert.Equal(Engine.Trouble.DiskFull, Database.TroubleBehind(trouble));
        Assert.Equal(1, database.Transaction(() => database.Run("INSERT INTO state VALUES (1, 'test', 'third', $1)", new byte[] { 1 }), static () => { }));
        Assert.Equal(["first", "third"], database.Query("SELECT key FROM state ORDER BY key", static row => row.GetString(0)));
    }

    private void Harm(string harm, string? one = null)
    {
        if (harm == "gone")
        {
            File.Delete(Save);
            return;
        }
        using var file = File.OpenWrite(one ?? Save);
        if (harm is "cut" or "empty") file.SetLength(harm == "cut" ? file.Length / 2 : 0);
        if (!harm.StartsWith("noise", StringComparison.Ordinal)) return;
        file.Position = harm == "noise" ? 4096 : 0;
        byte[] noise = new byte[4096];
        new Random(1).NextBytes(noise);
        file.Write(noise);
    }

    private void Write(string key)
    {
        using var database = new Database(Save);
        database.Run("INSERT INTO state VALUES (1, 'test', $1, $2)", key, new byte[] { 1 });
    }

    private List<string> Rows()
    {
        using var database = new Database(Save);
        return database.Query("SELECT key FROM state ORDER BY key", static row => row.GetString(0));
    }
}
