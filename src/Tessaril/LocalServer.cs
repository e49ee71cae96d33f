using System.Data.Common;
using System.Text;
using Server;
using Vrn.App;
using Vrn.Network;

namespace Tessaril;

/// <summary>
/// The game server inside the game's own process, so that a fresh copy can be played alone. The environment variable
/// TESSARIL_SERVER names another one instead.
/// </summary>
internal sealed class LocalServer : IDisposable
{
    public const string OtherServer = "TESSARIL_SERVER";

    private readonly ServerOptions options;
    private Task<GameServer>? starting;

    private LocalServer(ServerOptions? options)
    {
        this.options = Told(options ?? new());
        StartAgain();
    }

    /// <summary>Developers who ask for the log get the client's records, too, and may start over.</summary>
    private static ServerOptions Told(ServerOptions options)
    {
        options = options with
        {
            HasSampleNetwork = options.HasSampleNetwork || VIDA.SocialPage.IsWanted,
            BlockedFeatures = System.Environment.GetEnvironmentVariable("TESSARIL_CLOSED")?.Split(',') ?? options.BlockedFeatures,
            MissionsMadeUp = System.Environment.GetEnvironmentVariable("TESSARIL_AMENDS")?.Split(',') ?? options.MissionsMadeUp,
            SellsInOneAnswer = options.SellsInOneAnswer || System.Environment.GetEnvironmentVariable("TESSARIL_ONE_ANSWER") is not null,
            AsksAges = options.AsksAges || System.Environment.GetEnvironmentVariable("TESSARIL_AGES") is not null,
        };
        return VIDA.LogMonitor.IsWanted ? options with { Journal = Path.Combine(Paths.Persistent, "journal"), AllowsReset = true } : options;
    }

    private static string Other => System.Environment.GetEnvironmentVariable(OtherServer) ?? "";

    /// <summary>Starts it on other threads, so that the window needn't wait.</summary>
    public static LocalServer Start(ServerOptions? options = null) => new(options);

    /// <summary>Some of them may change while it runs.</summary>
    public ServerOptions Options => options;

    /// <summary>After what kept it from starting was put right.</summary>
    public void StartAgain() => starting = Other == "" ? Task.Run(() => GameServer.Start(options)) : null;

    /// <summary>Tells the client where the server is, as soon as it is ready.</summary>
    public void Connect()
    {
        string address = starting?.GetAwaiter().GetResult().Address ?? Other;
        Resources.Lay("appserveraddr", new TextAsset { Bytes = Encoding.UTF8.GetBytes(address) });
        BootLoader.OnBoot();
        SceneManager.Loaded += OnLoaded;
    }

    private static void OnLoaded(string scene) => WebQueue.SceneLoaded();

    /// <summary>The arguments that a store's launcher gives the game. Null if the save can't be opened, which is told.</summary>
    public static string[]? Launch(int viewer)
    {
        try
        {
            return ["/viewer_id=" + viewer, "/onetime_token=" + GameServer.Launch(viewer)];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException)
        {
            Console.Error.WriteLine($"The game can't be launched: {e.Message}");
            return null;
        }
    }

    public static int Serve(ushort port)
    {
        GameServer server;
        try
        {
            server = GameServer.Start(Told(new ServerOptions { Port = port, OwnsProcess = true })).GetAwaiter().GetResult();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException)
        {
            Console.Error.WriteLine($"The server can't start: {e.Message}");
            return 1;
        }
        Console.WriteLine($"Serving at {server.Address}");
        server.Wait().GetAwaiter().GetResult();
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        return 0;
    }

    public void Dispose()
    {
        SceneManager.Loaded -= OnLoaded;
        if (starting is { IsCompletedSuccessfully: true }) starting.Result.DisposeAsync().AsTask().GetAwaiter().GetResult();
    }
}
