using System.Diagnostics;
using Server;
using VIDA;
using Vrn.App;
using Vrn.Network;

namespace Bench;

/// <summary>A request's way from the game's queue to the server and back, and the server under load.</summary>
internal static class ServerBench
{
    private const int Players = 50, RequestsPerSecond = 500, Seconds = 5;

    public static void Run()
    {
        string file = Path.Combine(Path.GetTempPath(), $"tessaril-bench-{System.Environment.ProcessId}.db");
        Paths.Persistent = Path.Combine(Path.GetTempPath(), $"tessaril-bench-{System.Environment.ProcessId}", "save");
        EngineLog.Output = null;
        var server = GameServer.Start(new ServerOptions { Database = file }).GetAwaiter().GetResult();
        RoundTrip(server);
        Load(server).GetAwaiter().GetResult();
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        foreach (string left in Directory.GetFiles(Path.GetTempPath(), Path.GetFileName(file) + "*")) File.Delete(left);
        Directory.Delete(Path.GetDirectoryName(Paths.Persistent)!, recursive: true);
    }

    private static void RoundTrip(GameServer server)
    {
        VIDA.Network.SetDefaultHostConfigured(server.Address);
        WebQueue.SceneLoaded();
        FlowNode_VrncInit.SetVersion();
        BootLoader.VrnInit();
        while (BootLoader.BootStates == BootState.AWAKE) GameLoop.Step(1 / 60.0);

        var times = new List<double>();
        for (int i = 0; i < 600; i++)
        {
            bool answered = false;
            long start = Stopwatch.GetTimestamp();
            VIDA.Network.RequestAPI(new ReqSetLanguage("german", _ =>
            {
                VIDA.Network.RemoveAPI();
                answered = true;
            }));
            while (!answered)
            {
                if (Stopwatch.GetElapsedTime(start).TotalSeconds > Seconds) throw new TimeoutException($"No answer: {VIDA.Network.ErrCode} {VIDA.Network.ErrMsg}");
                GameLoop.Step(1 / 60.0);
            }
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        var settled = times.Skip(200).Order().ToArray();
        Console.WriteLine($"request through queue, encryption and server: {settled[settled.Length / 2]:0.00} ms (limit 2)");
        using var client = new System.Net.Http.HttpClient();
        Measure.Time("its peer: a bare HTTP call, answered \"not found\"", 2, 200, () => client.GetAsync(server.Address + "/nothing").Result.Dispose());
    }

    private static async Task Load(GameServer server)
    {
        async Task<List<double>> Play(int player)
        {
            var signedIn = await BenchPlayer.SignIn(server);
            var times = new List<double>();
            var pace = TimeSpan.FromSeconds((double)Players / RequestsPerSecond);
            await Task.Delay(pace * player / Players);
            var clock = Stopwatch.StartNew();
            for (int i = 0; i < Seconds * RequestsPerSecond / Players; i++)
            {
                var wait = pace * i - clock.Elapsed;
                if (wait > TimeSpan.Zero) await Task.Delay(wait);
                long start = Stopwatch.GetTimestamp();
                await signedIn.Ask("setlanguage", i % 2 == 0 ? "{\"lang\":\"de\"}" : "{\"lang\":\"en\"}");
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            return times;
        }

        var watch = Stopwatch.StartNew();
        var all = (await Task.WhenAll(Enumerable.Range(0, Players).Select(Play))).SelectMany(static t => t).Order().ToArray();
        Console.WriteLine($"{all.Length / watch.Elapsed.TotalSeconds:0} requests a second from {Players} players: " +
            $"median {all[all.Length / 2]:0.0} ms, 99th percentile {all[all.Length * 99 / 100]:0.0} ms (limit 50)");
    }
}
