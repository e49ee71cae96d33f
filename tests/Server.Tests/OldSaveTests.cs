using System.IO.Compression;
using System.Text.Json;
using Server.Http;
using Server.Players;
using Vrn.App;

namespace Server.Tests;

/// <summary>
/// A save that an earlier version made: its player has bought, won, collected and founded a guild. Whoever changes what is stored has to bring
/// such players over; only then may an expectation here change.
/// </summary>
public sealed class OldSaveTests : ClientTest
{
    protected override byte[] Save
    {
        get
        {
            using var packed = File.OpenRead(Path.Combine(AppContext.BaseDirectory, "Saves", "June.db.gz"));
            using var whole = new MemoryStream();
            using (var reader = new GZipStream(packed, CompressionMode.Decompress)) reader.CopyTo(whole);
            return whole.ToArray();
        }
    }

    [Fact]
    public void Its_player_finds_everything_in_place()
    {
        GameManager.Instance.InitAuth();
        BootLoader.GetAccountManager().SetKeyPair("", "marens-secret", "marens-device");
        Boot();

        var all = Read(Ask("login"));

        Assert.Equal(("Maren", 29026, 1115880, 12633), (all.player.name, all.player.exp, all.player.gold, all.player.coin.free));
        Assert.Equal((12, 125, 16), (all.units.Length, all.items.Length, all.artifacts.Length));
        Assert.Equal(75, all.items.Single(static item => item.iname == "IT_BREAD").num);
        Assert.Equal(10, Read<Json_MailPage>(Ask(new ReqMail(1, false, false, null!))).mails.list.Length);
        Assert.Equal("Wet Grout", Read<FlowNode_ReqGuild.Json_ResGuild>(Ask("guild")).guild!.name);
    }

    [Fact]
    public void Its_player_gets_by_letter_what_was_left_in_a_season_that_is_over()
    {
        GameManager.Instance.InitAuth();
        BootLoader.GetAccountManager().SetKeyPair("", "marens-secret", "marens-device");
        Boot();
        Calendar.Ahead += TimeSpan.FromDays(60);
        foreach (int _ in (int[])[0, 1])
        {
            Ask("login");
            var letters = Read<Json_MailPage>(Ask("mail", $"\"page\":{FlowNode_ReqAllMail.Everything},\"isPeriod\":0,\"isRead\":0")).mails.list;
            Assert.Equal("SEASON_LEFT", string.Join(" ", letters.Select(static letter => letter.msg).Where(Calls.Dues.Letters.Contains)));
        }
    }

    [Fact]
    public void All_that_was_stored_is_read_and_would_be_written_again()
    {
        var lost = new List<string>();
        foreach (var (player, name, key, value) in Rows())
        {
            Holdings holdings = player == Commons.Owner ? new Commons() : new PlayerState(player);
            if (!holdings.Sections.TryGetValue(name, out var section))
            {
                lost.Add(name);
                continue;
            }
            section.Load(key, value);
            object read = section.ToAnswer(all: true);
            using var before = JsonDocument.Parse(value);
            using var after = JsonDocument.Parse(RecordText.Write(read is Array { Length: 1 } records ? records.GetValue(0)! : read));
            lost.AddRange(Missing(before.RootElement, after.RootElement, name));
        }
        Assert.Empty(lost.Distinct());
    }

    /// <summary>Values that the second hasn't, by their way from the section on.</summary>
    private static IEnumerable<string> Missing(JsonElement before, JsonElement after, string way) => (before.ValueKind, after.ValueKind) switch
    {
        (JsonValueKind.Object, JsonValueKind.Object) => before.EnumerateObject().SelectMany(member =>
            after.TryGetProperty(member.Name, out var same) ? Missing(member.Value, same, $"{way}.{member.Name}") : [$"{way}.{member.Name}"]),
        (JsonValueKind.Array, JsonValueKind.Array) when before.GetArrayLength() == after.GetArrayLength() =>
            before.EnumerateArray().Zip(after.EnumerateArray()).SelectMany(pair => Missing(pair.First, pair.Second, way + "[]")),
        _ => JsonElement.DeepEquals(before, after) ? [] : [way],
    };

    private static List<(long Player, string Section, string Key, byte[] Value)> Rows()
    {
        string file = Path.Combine(Paths.Persistent, "old.db");
        Directory.CreateDirectory(Paths.Persistent);
        File.WriteAllBytes(file, new OldSaveTests().Save);
        using var database = new Database(file);
        return database.Query("SELECT player, section, key, value FROM state", static row => (row.GetInt64(0), row.GetString(1), row.GetString(2), row.GetFieldValue<byte[]>(3)));
    }
}
