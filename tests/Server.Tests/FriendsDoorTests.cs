/*
 * Checks how a game opened to friends answers strangers, plain-text callers, invited friends and
 * the host at home. The constructor starts a real server on a temporary folder and a held port. A
 * friend's side is played by Passage.Open, which takes an invitation and yields a local address to
 * send calls to. Tests that restart the host dispose the server and put a new one in the same
 * field, where Dispose finds it at the end. Folder and port outlive such a restart, so whatever
 * changes in the invitation comes from the key file and not from the surroundings.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using Server.Hosting;
using Server.Players;

namespace Server.Tests;

/// <summary>A host's game, as it looks from other machines.</summary>
public sealed class FriendsDoorTests : IDisposable
{
    private static readonly string Healthy = "{\"ver\":\"2000\"}";

    /// <summary>
    /// Holds server.db and, beside it, friends.pfx, the key file that some tests move, damage or
    /// delete between two runs of the server.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("tessaril-friends").FullName;
    private readonly HeldPort port = new();
    private GameServer server;

    public FriendsDoorTests() => server = Open();

    /// <summary>
    /// Asks the current server at each use. A test that needs the line from before a restart must
    /// copy it first, since afterwards this speaks for the new server.
    /// </summary>
    private Invitation Invitation => server.Invite("localhost");

    public void Dispose()
    {
        // The server goes first, because it works in the folder and on the port that are given up
        // next. The wait blocks, as xUnit calls this Dispose synchronously.
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        port.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Five kinds of wrong opening, from a missing key to bytes that are no request, must get the
    /// very same answer, so that a stranger can't tell one failure from another.
    /// </summary>
    [Theory]
    [InlineData("POST /chkver2 HTTP/1.1\r\nHost: a\r\nContent-Length: 0\r\n\r\n")] // no key
    [InlineData("GET / HTTP/1.0\r\n\r\n")]
    [InlineData("GET /00112233445566778899aabbccddeeff/0011223344556677 HTTP/1.1\r\n\r\nPOST /chkver2 HTTP/1.1\r\nHost: a\r\n\r\n")] // a wrong one
    [InlineData("GET /site/terms HTTP/1.1\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n\r\n")]
    [InlineData("\0\u0001\u0002 no request at all, and longer than a greeting is, so that the server needn’t wait for its end")]
    public async Task Strangers_hear_only_that_nothing_is_there(string said)
    {
        using var socket = new TcpClient("localhost", Invitation.Port);
        // Accepts whatever certificate is shown: a stranger has no invitation to compare it with,
        // and the handshake has to succeed before the answer can be read.
        using var secure = new SslStream(socket.GetStream(), false, static (_, _, _, _) => true);
        await secure.AuthenticateAsClientAsync("localhost");
        await secure.WriteAsync(Encoding.UTF8.GetBytes(said));
        // ReadToEndAsync returns only once the server closes the connection, so this also proves
        // that nothing follows the 404 and that the connection isn't kept open.
        Assert.Equal("HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\nConnection: close\r\n\r\n", await new StreamReader(secure).ReadToEndAsync());
    }

    [Fact]
    public async Task Whoever_speaks_plainly_hears_nothing()
    {
        string greeting = Encoding.ASCII.GetString(Greeting.Of(Invitation.Word, Greeting.Rules)); // not even with the key
        using var socket = new TcpClient("localhost", Invitation.Port);
        await socket.GetStream().WriteAsync(Encoding.ASCII.GetBytes(greeting + "POST /chkver2 HTTP/1.1\r\nHost: a\r\nContent-Length: 0\r\n\r\n"));
        // Stays empty if the connection is reset while reading. An empty answer or a few bytes of
        // TLS pass alike; only an HTTP answer fails the test.
        string heard = "";
        try
        {
            heard = await new StreamReader(socket.GetStream()).ReadToEndAsync();
        }
        catch (IOException)
        {
            // The server hung up.
        }
        Assert.DoesNotContain("HTTP", heard);
    }

    /// <summary>All connections together are limited, so silent ones would keep friends out. The friend's may be the same address.</summary>
    [Theory]
    [InlineData("127.0.0.1")]
    [InlineData("127.0.0.2")]
    public async Task Only_some_who_say_nothing_may_wait_from_one_address(string address)
    {
        // Binding to port 0 takes any free local port, while the address is the one the server
        // sees the stranger come from.
        var strangers = Enumerable.Range(0, 80).Select(_ => new TcpClient(new IPEndPoint(IPAddress.Parse(address), 0))).ToArray();
        // All 80 start connecting at once and send nothing. A task that is still running therefore
        // stands for a stranger who is still waiting at the door.
        var ends = Array.ConvertAll(strangers, EndOf);
        // Waits at most 200 times 100 ms, about 20 seconds, for 30 strangers to be shown out. That
        // leaves 50 of the 80 waiting.
        for (int left = 200; left > 0 && Ended() < 30; left--) await Task.Delay(100);
        using (await Passage.Open(Invitation)) Assert.InRange(Ended(), 30, 31); // the friend may take the place of one
        foreach (var stranger in strangers) stranger.Dispose();

        int Ended() => ends.Count(static end => end.IsCompleted);

        async Task EndOf(TcpClient stranger)
        {
            try
            {
                await stranger.ConnectAsync(IPAddress.Loopback, Invitation.Port);
                // A closed connection yields zero bytes here instead of an exception, so an
                // orderly end completes the task just as a reset does in the catch below.
                await stranger.GetStream().ReadAtLeastAsync(new byte[1], 1, throwOnEndOfStream: false);
            }
            catch (Exception e) when (e is IOException or SocketException)
            {
                // shown out, perhaps before it was quite in
            }
        }
    }

    [Fact]
    public async Task A_friend_comes_in_by_the_line_also_after_the_host_has_started_again()
    {
        // The blank, quotes and line break stand for what gets copied along with a line, and
        // TryRead must see past them.
        Assert.True(Invitation.TryRead($" \"{Invitation.Line}\"\n", out var invitation));
        // What follows the # is the key. It must not appear when an invitation is turned into
        // text, for instance in a message.
        Assert.DoesNotContain(invitation.Line.Split('#')[1], $"{invitation}");
        await server.DisposeAsync();
        server = Open();

        using var passage = await Passage.Open(invitation);
        using var client = new System.Net.Http.HttpClient();
        using var answer = await client.PostAsync(passage.Address + "chkver2", new System.Net.Http.StringContent(Healthy, Encoding.UTF8, "application/json"));
        // JSON may write a slash as \/, so that is undone before the address is compared.
        Assert.Contains($"\"host_ap\":\"{passage.Address}\"", (await answer.Content.ReadAsStringAsync()).Replace("\\/", "/")); // and is told to stay on it
    }

    [Fact]
    public async Task A_host_may_let_friends_in_while_the_game_runs()
    {
        var line = Invitation;
        await server.DisposeAsync();
        // Same database and key file, but no FriendsPort, so the game runs with its door closed
        // and the line leads nowhere yet.
        server = await GameServer.Start(new ServerOptions { Database = Path.Combine(folder, "server.db") });
        await Assert.ThrowsAsync<NoWayException>(() => Passage.Open(line));
        // Another program on the port makes the first attempt fail, and the message must name the
        // port. The listener is gone at the end of the block, which frees the port for the last
        // attempt.
        using (var other = new TcpListener(IPAddress.IPv6Any, line.Port))
        {
            other.Start();
            Assert.Contains($"{line.Port}", (await Assert.ThrowsAsync<NoWayException>(() => server.LetFriendsIn(line.Port))).Message);
        }
        string key = Path.Combine(folder, "friends.pfx");
        File.Move(key, key + ".aside");
        // A folder in the key's place can be neither read nor written as a file, which makes the
        // second attempt fail with the path in its message.
        Directory.CreateDirectory(key);
        Assert.Contains(key, (await Assert.ThrowsAsync<NoWayException>(() => server.LetFriendsIn(line.Port))).Message);
        Directory.Delete(key);
        File.Move(key + ".aside", key);
        // After two failed attempts the game must still count as private, and the attempt below
        // must succeed as if they had not happened.
        Assert.True(server.Options.IsPrivate);

        await server.LetFriendsIn(line.Port);

        // Port and key are unchanged, so a line handed out earlier is good again without a new
        // invitation.
        Assert.Equal(line.Line, Invitation.Line);
        (await Passage.Open(line)).Dispose();
    }

    [Theory]
    [InlineData("deleted")]
    [InlineData("damaged")]
    public async Task A_host_may_lose_the_key_without_taking_their_crews_from_friends(string harm)
    {
        var (old, key) = (Invitation, Path.Combine(folder, "friends.pfx"));
        await server.DisposeAsync();
        if (harm == "deleted") File.Delete(key);
        else
        {
            byte[] bytes = File.ReadAllBytes(key);
            // Flips one bit in the middle, so the file keeps its length and is still there but no
            // longer holds what was written.
            bytes[bytes.Length / 2] ^= 1;
            File.WriteAllBytes(key, bytes);
        }
        server = Open();

        Assert.Equal(old.Folder, Invitation.Folder); // where a friend's game keeps who it is
        (await Passage.Open(Invitation)).Dispose();
        // After damage the server must come up with the same line as before. After deletion it has
        // a new key, so the old line is refused with words that tell the friend why.
        if (harm == "damaged") Assert.Equal(old.Line, Invitation.Line);
        else Assert.Contains("no longer good", (await Assert.ThrowsAsync<NoWayException>(() => Passage.Open(old))).Message);
        // Unix file modes can't be read on Windows. Elsewhere every .pfx in the folder, whichever
        // the restart has left there, may be read and written by its owner alone.
        if (OperatingSystem.IsWindows()) return;
        foreach (string file in Directory.GetFiles(folder, "*.pfx")) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    /// <summary>Else they would read that the host's game is closed, and wait for ever.</summary>
    [Fact]
    public async Task A_friend_whose_game_is_open_learns_that_the_line_was_renewed()
    {
        using var passage = await Passage.Open(Invitation);
        using var client = new System.Net.Http.HttpClient();
        await server.DisposeAsync();
        // The same passage fails twice for different reasons. With the host merely closed, Refusal
        // stays null; only after the key is replaced does it carry the reason.
        await Fails();
        Assert.Null(passage.Refusal); // the host's game is closed, and may open again
        File.Delete(Path.Combine(folder, "friends.pfx"));
        server = Open();
        await Fails();
        Assert.Contains("no longer good", passage.Refusal!.Message);

        // So much that the door shuts while it is still being said.
        Task Fails() => Assert.ThrowsAsync<System.Net.Http.HttpRequestException>(() => client.PostAsync(passage.Address + "chkver2", new System.Net.Http.ByteArrayContent(new byte[1 << 20])));
    }

    [Fact]
    public async Task Who_plays_at_home_gets_back_without_proof_and_nobody_else()
    {
        using var passage = await Passage.Open(Invitation);
        // The order matters: a friend registers first, so the next line shows that an account made
        // over the passage isn't taken for the host's.
        string friend = await Begin(passage.Address, "friend");
        Assert.Null(server.WelcomeHome("new key", "")); // nobody has played at home
        string host = await Begin(server.Address, "host");
        // With friends registered both before and after the host, neither the oldest nor the
        // newest account is the right one to find.
        await Begin(passage.Address, "another friend");

        string found = server.WelcomeHome("new key", null)!;

        Assert.True(server.Knows(found, "new key"));
        // Compares players rather than device ids, so the test holds whether or not the host comes
        // back under the same id.
        Assert.Equal(PlayerOf(host), PlayerOf(found));
        Assert.NotEqual(PlayerOf(friend), PlayerOf(found));
        Assert.False((await Ask(passage.Address, "orvauth/accesstoken", new { device_id = host, secret_key = "" })).TryGetProperty("body", out _)); // over the line there is no way but the secret

        static async Task<string> Begin(string address, string secret)
        {
            string device = (await Ask(address, "orvauth/register", new { secret_key = secret, udid = "" })).GetProperty("body").GetProperty("device_id").GetString()!;
            await Ask(address, "orvauth/accesstoken", new { device_id = device, secret_key = secret });
            return device;
        }

        static async Task<JsonElement> Ask(string address, string path, object asked)
        {
            using var client = new System.Net.Http.HttpClient();
            using var answer = await client.PostAsync(address + path, new System.Net.Http.StringContent(JsonSerializer.Serialize(asked), Encoding.UTF8, "application/json"));
            // An empty answer is read as {}, so that a refusal without a body fails the
            // TryGetProperty check instead of the parser.
            return await answer.Content.ReadAsStringAsync() is { Length: > 0 } text ? JsonDocument.Parse(text).RootElement : JsonDocument.Parse("{}").RootElement;
        }

        long PlayerOf(string device)
        {
            using var database = new Database(Path.Combine(folder, "server.db"));
            // The index throws if the device has no account, so an unknown id can't pass for a
            // player.
            return database.Query("SELECT player FROM accounts WHERE device = $1", static row => row.GetInt64(0), device)[0];
        }
    }

    [Fact]
    public async Task Who_is_not_let_in_reads_what_to_do()
    {
        var (port, key) = (Invitation.Port, Invitation.Line.Split('#')[1]);
        await Refused("another version", Invitation, "0011223344556677");
        // The two ends of the key tell different stories: other characters at its end read as a
        // renewed line, others at its start as a different game.
        await Refused("no longer good", Read(port, key[..^4] + "AAAA"));
        await Refused("another game than the one you were invited to", Read(port, "AAAA" + key[4..]));
        // This is the port of the address for playing at home, where a server does answer, though
        // not as the friends' door does.
        await Refused("isn’t Tessaril", Read(new Uri(server.Address).Port, key));
        using var silent = new HeldPort();
        await Refused("opened to friends", Read(silent.Number, key));
        // In turn: nothing, no key over http, a whole key over http, https without a key, and a
        // key four characters short. TryRead must return false for them and not throw.
        Assert.All(["", "http://localhost:1/", $"http://localhost:{port}/#{key}", $"https://localhost:{port}/", $"https://localhost:{port}/#{key[..^4]}"],
            static line => Assert.False(Invitation.TryRead(line, out _)));

        static Invitation Read(int port, string key) => Invitation.TryRead($"https://localhost:{port}/#{key}", out var read) ? read : throw new FormatException();

        static async Task Refused(string words, Invitation invitation, string? rules = null) =>
            Assert.Contains(words, (await Assert.ThrowsAsync<NoWayException>(() => Passage.Open(invitation, rules ?? Greeting.Rules))).Message);
    }

    [Fact]
    public void Games_with_other_tables_or_maps_know_each_other_by_their_greeting()
    {
        string data = Path.Combine(folder, "data"), tables = Directory.CreateDirectory(Path.Combine(data, "Resources", "Data")).FullName;
        string maps = Directory.CreateDirectory(Path.Combine(data, "Resources", "LocalMaps")).FullName;
        var marks = new List<string> { Greeting.RulesWith(data) };
        foreach (string file in (string[])[Path.Combine(tables, "MasterParamSerialized.bytes"), Path.Combine(tables, "QuestParamSerialized.bytes"), Path.Combine(maps, "hill_set.json")])
        {
            // Both texts are nine characters long, so a mark made from names and sizes alone would
            // not notice the change.
            File.WriteAllText(file, "attack 15");
            marks.Add(Greeting.RulesWith(data));
            File.WriteAllText(file, "attack 60");
            marks.Add(Greeting.RulesWith(data));
        }
        // One mark for the empty folders and two for each of three files make seven. Distinct
        // keeps the order, so the lists are equal only if no mark occurs twice.
        Assert.Equal(marks, marks.Distinct());
        // Reading unchanged files again must give the same mark, or two equal games would refuse
        // each other.
        Assert.Equal(marks[^1], Greeting.RulesWith(data));
    }

    /// <summary>
    /// An empty string means a refusal over the version that doesn't name it; null means that the
    /// refusal is about something else. Callers must keep the two apart.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 426 Upgrade Required\r\nContent-Length: 0\r\nUpgrade: Tessaril/0.1.7\r\nConnection: close\r\n\r\n", "0.1.7")]
    [InlineData("HTTP/1.1 426 Upgrade Required\r\nContent-Length: 0\r\nConnection: close\r\n\r\n", "")] // as the first versions say it
    [InlineData("HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\nConnection: close\r\n\r\n", null)]
    public void A_refusal_names_the_version_of_the_host(string refusal, string? version) => Assert.Equal(version, Greeting.VersionIn(refusal));

    /// <summary>
    /// Blocks because the constructor can't await. Giving FriendsPort here opens the door at the
    /// start, without a call to LetFriendsIn.
    /// </summary>
    private GameServer Open() =>
        GameServer.Start(new ServerOptions { Database = Path.Combine(folder, "server.db"), FriendsPort = port.Number }).GetAwaiter().GetResult();
}
