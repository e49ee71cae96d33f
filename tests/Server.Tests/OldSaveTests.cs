using System.IO.Compression;
using System.Text.Json;
using Server.Http;
using Server.Players;

namespace Server.Tests;

/// <summary>
/// Saves that earlier versions made. June's player has bought, won, collected and founded a guild; July's has been everywhere, so that each kind of
/// record is there. Whoever changes what is stored has to bring such players over; only then may an expectation here change.
/// </summary>
public sealed class OldSaveTests : ClientTest
{
    /// <summary>Kinds of records that neither has, and why. Those that came later may wait here for the next save, which is again a played one.</summary>
    private static readonly string[] Awaited =
    [
        "_openedAreas", // no chapter waits for a strong crew
    ];

    protected override byte[] Save => Unpack("June");

    [Fact]
    public void Its_player_finds_everything_in_place()
    {
        BootAsMaren("marens-device");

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
        BootAsMaren("marens-device");
        Calendar.Ahead += TimeSpan.FromDays(60);
        foreach (int _ in (int[])[0, 1])
        {
            Ask("login");
            var letters = Read<Json_MailPage>(Ask("mail", $"\"page\":{FlowNode_ReqAllMail.Everything},\"isPeriod\":0,\"isRead\":0")).mails.list;
            Assert.Equal("SEASON_LEFT", string.Join(" ", letters.Select(static letter => letter.msg).Where(Calls.Dues.Letters.Contains)));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // the player has been here today, and forms the story's party first
    public void Its_parties_of_the_first_day_follow_the_story_s_and_those_formed_later_stay(bool onAnotherDay)
    {
        BootAsMaren("marens-device");
        long[] first = Members("norm"), formed = [first[2], first[0]], story = [first[3], first[1]];
        Restart(database =>
        {
            foreach (var (type, units) in new[] { ("tower", formed), ("norm", story) })
                database.Run("UPDATE state SET value = $1 WHERE section = 'parties' AND key = $2 AND player = 1", RecordText.Write(new Json_Party { ptype = type, units = units }), type);
        });
        if (onAnotherDay)
        {
            Calendar.Ahead += TimeSpan.FromDays(1);
        }
        else
        {
            Array.Reverse(story);
            Ask("party2", $"'parties':[{{'ptype':'norm','units':[{string.Join(',', story)}]}}]");
        }

        Assert.Equal(story, Members("ev").Take(2));
        Assert.Equal(formed, Members("tower"));

        long[] Members(string type) => Read(Ask("login")).parties.Single(party => party.ptype == type).units;
    }

    [Fact]
    public void Every_kind_of_record_is_in_a_save()
    {
        string[] kinds = [.. ((Holdings[])[new Commons(), new PlayerState(1)]).SelectMany(static holdings => holdings.Sections.Keys.Select(kind => KindOf(holdings.Id, kind)))];
        var kept = ((string[])["June", "July"]).SelectMany(Rows).Select(static row => KindOf(row.Player, row.Section));
        Assert.Equal(Awaited, kinds.Except(kept));

        static string KindOf(long owner, string section) => owner == Commons.Owner ? "common " + section : section;
    }

    [Theory]
    [InlineData("June")]
    [InlineData("July")]
    public void All_that_was_stored_is_read_and_would_be_written_again(string save)
    {
        var lost = new List<string>();
        foreach (var (player, name, key, value) in Rows(save))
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

    internal static byte[] Unpack(string save)
    {
        using var packed = File.OpenRead(Path.Combine(AppContext.BaseDirectory, "Saves", save + ".db.gz"));
        using var whole = new MemoryStream();
        using (var reader = new GZipStream(packed, CompressionMode.Decompress)) reader.CopyTo(whole);
        return whole.ToArray();
    }

    private static List<(long Player, string Section, string Key, byte[] Value)> Rows(string save)
    {
        string file = Path.Combine(Paths.Persistent, "old.db");
        Directory.CreateDirectory(Paths.Persistent);
        File.WriteAllBytes(file, Unpack(save));
        using var database = new Database(file);
        return database.Query("SELECT player, section, key, value FROM state", static row => (row.GetInt64(0), row.GetString(1), row.GetString(2), row.GetFieldValue<byte[]>(3)));
    }
}

/// <summary>The player who has been everywhere goes there again.</summary>
public sealed class EverywhereTests : ClientTest
{
    protected override byte[] Save => OldSaveTests.Unpack("July");

    [Fact]
    public void Every_room_opens_with_what_was_there()
    {
        Calendar.Now = new(2026, 7, 13, 12, 0, 0);
        BootAsMaren("d83dca61-23d2-459b-b33f-6892748b2045");

        var all = Read(Ask("login"));

        Assert.Equal(("Maren", 30434), (all.player.name, all.player.exp));
        Assert.Equal((15, 125, 15), (all.units.Length, all.items.Length, all.artifacts.Length));
        foreach (string room in (string[])["btl/colo", "btl/duel", "adventure", "guild", "guildraid", "gvg", "guild_training", "vs/rankmatch/start", "vs/status", "trophy", "guild/trophy", "party_decks"])
            Assert.Equal((room, VIDA.Network.EErrCode.Success), (room, OutcomeOf(room)));
        Assert.Equal("The Loose Tiles", Read<FlowNode_ReqGuild.Json_ResGuild>(Ask("guild")).guild!.name);
    }
}
