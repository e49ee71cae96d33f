using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Serialization.Metadata;
using Server.Hosting;
using Server.Http;
using Server.Players;

namespace Server.Tests;

/// <summary>The save's version, by which an older game leaves alone what it would lose part of.</summary>
public sealed class EditionTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tessaril-save").FullName;

    private string Save => Path.Combine(folder, "server.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("")]
    [InlineData("damaged")]
    [InlineData("gone")]
    public async Task An_older_game_touches_nothing_of_a_newer_save(string harm)
    {
        using (var database = new Database(Save))
        {
            _ = new PlayerBook(database);
            database.Run($"PRAGMA user_version = {Boards.Edition + 1}");
        }
        SaveCopies.Make(Save);
        if (harm == "damaged") File.WriteAllText(Save, "noise");
        if (harm == "gone") File.Delete(Save);
        string before = Files();

        var trouble = await Assert.ThrowsAsync<NoWayException>(() => GameServer.Start(new() { Database = Save }));

        Assert.Contains("newer version", trouble.Message);
        Assert.Equal(before, Files());
    }

    [Fact]
    public void The_version_stands_in_the_file_itself_before_anything_is_played()
    {
        using var database = new Database(Save);
        _ = new PlayerBook(database);

        File.Copy(Save, Save + "2"); // without the journal, as an older game looks at it
        using var copy = Database.Open(Save + "2");
        using var command = copy.CreateCommand();
        command.CommandText = "PRAGMA user_version";
        Assert.Equal((long)Boards.Edition, command.ExecuteScalar());
    }

    [Fact]
    public void Whoever_goes_back_to_an_older_game_finds_the_crew_as_that_one_left_it()
    {
        using (var database = new Database(Save))
        {
            _ = new PlayerBook(database); // nobody has played yet, so there is nothing to keep
            database.Run("INSERT INTO state VALUES (1, 'test', 'first', $1)", new byte[] { 1 });
            database.Run($"PRAGMA user_version = {Boards.Edition - 1}");
        }
        for (int start = 0; start < 2; start++)
        {
            using var database = new Database(Save);
            _ = new PlayerBook(database);
        }

        using var kept = Database.Open(Assert.Single(Directory.GetFiles(folder, "server.db.before-update-*")));
        using var command = kept.CreateCommand();
        command.CommandText = "SELECT key || user_version FROM state, pragma_user_version";
        Assert.Equal($"first{Boards.Edition - 1}", command.ExecuteScalar());
    }

    [Fact]
    public void What_another_build_could_not_read_is_judged_anew()
    {
        using (var database = new Database(Save)) database.Run("PRAGMA application_id = 1");
        using (var database = new Database(Save)) SaveCheck.Condemn(database);
        Assert.Throws<DamagedSaveException>(() => new Database(Save));
    }

    [Fact]
    public void Whoever_changes_the_form_of_stored_records_raises_the_edition()
    {
        string list = Path.Combine(AppContext.BaseDirectory, "Saves", "Forms.txt");
        string[] now = [$"edition {Boards.Edition}", .. ((Holdings[])[new Commons(), new PlayerState(1)]).SelectMany(static holdings => holdings.Sections.Values.Select(section =>
            $"{(holdings is Commons ? "common" : "player")} {section.Name} {Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(FormOf(section.AnswerType, []))))[..12]}")).Order(StringComparer.Ordinal)];
        string[] news = [.. now.Except(File.ReadAllLines(list))], gone = [.. File.ReadAllLines(list).Except(now)];
        Assert.True(news.Length + gone.Length == 0, $"""
            Stored records have another form than Saves/Forms.txt says. Raise Boards.Edition, so that older games leave such saves alone, and put these lines
            {string.Join('\n', news)}
            in the place of
            {string.Join('\n', gone)}
            """);
    }

    /// <summary>What a record looks like in the file, whatever its classes are called.</summary>
    private static string FormOf(Type type, Type[] around)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum) return Enum.GetUnderlyingType(type).Name;
        if (around.Contains(type)) return "again";
        var info = RecordText.Options.GetTypeInfo(type);
        Type[] within = [.. around, type];
        return info.Kind switch
        {
            JsonTypeInfoKind.Object => $"{{{string.Join(',', info.Properties.Select(part => $"{part.Name}:{FormOf(part.PropertyType, within)}").Order(StringComparer.Ordinal))}}}",
            JsonTypeInfoKind.Enumerable => $"[{FormOf(info.ElementType!, within)}]",
            JsonTypeInfoKind.Dictionary => $"{{{FormOf(info.KeyType!, within)}:{FormOf(info.ElementType!, within)}}}",
            _ => type.Name,
        };
    }

    private string Files() => string.Join('\n', Directory.GetFiles(folder).Order(StringComparer.Ordinal)
        .Select(static file => $"{Path.GetFileName(file)} {File.GetLastWriteTimeUtc(file):O} {Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(file)))}"));
}
