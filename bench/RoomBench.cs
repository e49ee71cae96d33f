/*
 * Measures how long an order takes from one player in a room to the other while fifty rooms talk
 * at once. Run starts a server on a temporary database and lets Meet play all rooms side by side.
 * Meet signs in two players, brings them into one room through Enter, and then sends and receives
 * in a single loop. Each order carries the moment it was sent, and server and players share one
 * process, so the difference on arrival is the delay.
 */
using System.Diagnostics;
using Server;
using Server.Rooms;
using VIDA;

namespace Bench;

/// <summary>Many rooms at once: how long what one player says takes to reach the other.</summary>
internal static class RoomBench
{
    private const int Rooms = 50, OrdersPerSecond = 10, Seconds = 10, OrderBytes = 300;

    public static void Run()
    {
        string file = Path.Combine(Path.GetTempPath(), $"tessaril-rooms-{Environment.ProcessId}.db");
        EngineLog.Output = null;
        var server = GameServer.Start(new ServerOptions { Database = file, SkipsOpening = true }).GetAwaiter().GetResult();
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        // Sorting all delays together lets the median and the 99th percentile be read by index: of
        // 10,000 delays the latter is entry 9,900.
        double[] all = [.. Task.WhenAll(Enumerable.Range(0, Rooms).Select(_ => Meet(server))).GetAwaiter().GetResult().SelectMany(static times => times).Order()];
        // Processor time is set against the ten seconds of talk: 5 seconds used print as 50 %.
        var used = Process.GetCurrentProcess().TotalProcessorTime - before;
        Console.WriteLine($"{Rooms} rooms of two, {2 * Rooms * OrdersPerSecond} orders a second: {all.Length} arrived, median {all[all.Length / 2]:0.0} ms, " +
            $"99th percentile {all[all.Length * 99 / 100]:0.0} ms (limit 50), {used.TotalSeconds / Seconds * 100:0} % of one processor, with signing in and the players' own share");
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        foreach (string left in Directory.GetFiles(Path.GetTempPath(), Path.GetFileName(file) + "*")) File.Delete(left);
    }

    private static async Task<List<double>> Meet(GameServer server)
    {
        var (host, guest) = (await BenchPlayer.SignIn(server), await BenchPlayer.SignIn(server));
        string ground = BenchPlayer.Cut(await host.Ask("vs/start", "{}"), "friend");
        string made = await host.Ask("vs/friendmatch/make", $"{{\"iname\":\"{ground}\",\"comment\":\"\",\"Line\":0,\"is_draft\":0}}");
        string room = BenchPlayer.Cut(made, "token");
        // The host must have created the room before the guest joins it, and Enter returns only
        // once the server has said Joined.
        var one = await Enter(server, host, RoomVerb.Create, room, 1);
        await guest.Ask("vs/friendmatch/join", $"{{\"roomid\":{BenchPlayer.Cut(made, "roomid")}}}");
        var other = await Enter(server, guest, RoomVerb.Join, room, 2);

        List<double> times = [];
        var clock = Stopwatch.StartNew();
        int said = 0;
        // The extra second leaves time for the last orders to arrive.
        while (clock.Elapsed.TotalSeconds < Seconds + 1)
        {
            // Order number n is due after n / 10 seconds, so number 25 goes out at 2.5 s. A pass
            // sends at most one per player; after a delay the next passes catch up.
            if (said < Seconds * OrdersPerSecond && clock.Elapsed.TotalSeconds * OrdersPerSecond >= said)
            {
                said++;
                foreach (var speaker in new[] { one, other })
                    speaker.Send(new(RoomVerb.Raise) { Properties = new() { ["at"] = BitConverter.GetBytes(Stopwatch.GetTimestamp()), ["bm"] = new byte[OrderBytes] } });
            }
            // Take gives null when nothing is waiting, so each pass empties both queues.
            foreach (var listener in new[] { one, other })
                while (listener.Take() is { } frame)
                    if (frame is { Verb: RoomVerb.Raise, Properties: { } order }) times.Add(Stopwatch.GetElapsedTime(BitConverter.ToInt64((byte[])order["at"]!)).TotalMilliseconds);
            // A frame that arrives during this pause is read after it, so the pause is part of the
            // measured delay.
            await Task.Delay(1);
        }
        one.Close();
        other.Close();
        return times;
    }

    private static async Task<RoomClient> Enter(GameServer server, BenchPlayer player, RoomVerb how, string room, int seat)
    {
        var client = new RoomClient(new Uri(server.Address), player.Token, RoomService.Application, PhotonManager.GAME_VERSION, TimeSpan.FromSeconds(30));
        // Each player brings his own data into the room; the host has seat 1, the guest seat 2.
        var own = new RoomProperties { [PhotonManager.PP_KEY_PLAYER_DATA] = GameUtility.Object2Binary(new PhotonPlayerData { FUID = player.Id, UID = player.Id, seat = seat })! };
        // Nothing is sent before the server's welcome.
        await Hear(client, RoomVerb.Welcome);
        client.Send(new(RoomVerb.JoinLobby) { Name = "Versus_Friend" });
        client.Send(new(how) { Name = room, Own = own, Properties = [] });
        await Hear(client, RoomVerb.Joined);
        return client;
    }

    /// <summary>
    /// Waits for one particular verb and drops other frames on the way. A refusal throws at once,
    /// and silence ends in a timeout after 60 seconds.
    /// </summary>
    private static async Task Hear(RoomClient client, RoomVerb verb)
    {
        for (var waited = Stopwatch.StartNew(); ;)
        {
            // The pause comes only when nothing is waiting; frames already there are gone through
            // without delay.
            if (client.Take() is not { } frame) await Task.Delay(1);
            else if (frame.Verb == verb) return;
            else if (frame.Verb == RoomVerb.Refused) throw new InvalidOperationException($"{frame.Asked} is refused: {(RoomRefusal)frame.Code}.");
            if (waited.Elapsed.TotalSeconds > 60) throw new TimeoutException($"Nobody said {verb}. {client.End}");
        }
    }
}
