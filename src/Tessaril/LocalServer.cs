using System.Data.Common;
using System.Text;
using Server;
using Server.Hosting;
using Vrn.App;
using Vrn.Network;

namespace Tessaril;

/// <summary>
/// The game server inside the game's own process, so that a fresh copy can be played alone. The environment variable
/// TESSARIL_SERVER names another one instead: a friend's by the line that "Tessaril host" prints, or one on this machine by its address.
/// </summary>
internal sealed class LocalServer : IDisposable
{
    public const string OtherServer = "TESSARIL_SERVER";
    public const ushort UsualPort = 7432;

    private readonly ServerOptions options;
    private Task<GameServer>? starting;
    private Passage? passage;

    private LocalServer(ServerOptions? options)
    {
        this.options = Told(options ?? new());
        StartAgain();
    }

    /// <summary>Developers who ask for the log get the client's records, too, and may start over.</summary>
    private static ServerOptions Told(ServerOptions options)
    {
        if (options.FriendsPort is not null && Friends.AreWelcome)
        {
            // With them, friends could read what others' games tell of themselves, or sign in as anybody.
            VIDA.SocialLogin.Service = new();
            if (VIDA.LogMonitor.IsWanted || VIDA.SocialPage.IsWanted) Console.Error.WriteLine("The server is open to friends, so it leaves the switches for developers alone.");
            return options;
        }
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

    public static string Other => System.Environment.GetEnvironmentVariable(OtherServer) ?? "";

    /// <summary>Starts it on other threads, so that the window needn't wait.</summary>
    public static LocalServer Start(ServerOptions? options = null) => new(options);

    /// <summary>Some of them may change while it runs.</summary>
    public ServerOptions Options => options;

    /// <summary>After what kept it from starting was put right.</summary>
    public void StartAgain() => starting = Other == "" ? Task.Run(() => GameServer.Start(options)) : null;

    /// <summary>Null if the player is on another one.</summary>
    public GameServer? Own => starting?.Result;

    /// <summary>Whether a friend plays here at this moment.</summary>
    public bool HasGuests => starting is { IsCompletedSuccessfully: true } && starting.Result.HasGuests;

    /// <summary>Tells the client where the server is, as soon as it is ready.</summary>
    /// <exception cref="NoWayException">The player can do something about it.</exception>
    public void Connect()
    {
        string address = FindAddress();
        VIDA.Network.Hosting = starting is null ? VIDA.Hosting.AtFriends : options.IsPrivate ? VIDA.Hosting.Alone : VIDA.Hosting.Open;
        if (Own is { } own) WayHome.Find(own);
        else WayHome.FindAt(address);
        Resources.Lay("appserveraddr", new TextAsset { Bytes = Encoding.UTF8.GetBytes(address) });
        BootLoader.OnBoot();
        SceneManager.Loaded += OnLoaded;
    }

    private string FindAddress()
    {
        if (starting is not null) return starting.GetAwaiter().GetResult().Address;
        if (Invitation.TryRead(Other, out var invitation))
        {
            var way = passage = Task.Run(() => Passage.Open(invitation)).GetAwaiter().GetResult();
            VIDA.Network.Refusal = () => way.Refusal?.Message;
            return way.Address;
        }
        if (Uri.TryCreate(Other, UriKind.Absolute, out var here) && here.Scheme == Uri.UriSchemeHttp && here.IsLoopback) return Other;
        throw new NoWayException("JOIN_NO_LINE");
    }

    private static void OnLoaded(string scene) => WebQueue.SceneLoaded();

    /// <summary>The arguments that a store's launcher gives the game. Null if the save can't be opened, which is told.</summary>
    public static string[]? Launch(int viewer)
    {
        try
        {
            return ["/viewer_id=" + viewer, "/onetime_token=" + GameServer.Launch(viewer)];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException or NoWayException)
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
            server = GameServer.Start(Told(new ServerOptions { Port = port, OwnsProcess = true, Lead = ServerOptions.LeadOf(VIDA.TimeManager.Device) })).GetAwaiter().GetResult();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException or NoWayException)
        {
            Console.Error.WriteLine($"The server can't start: {e.Message}");
            return 1;
        }
        Console.WriteLine($"Serving at {server.Address}");
        Console.WriteLine($"Start each player’s game with a folder of its own: TESSARIL_HOME=FOLDER {OtherServer}={server.Address} ./play");
        server.Wait().GetAwaiter().GetResult();
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        return 0;
    }

    public void Dispose()
    {
        SceneManager.Loaded -= OnLoaded;
        passage?.Dispose();
        if (starting is { IsCompletedSuccessfully: true }) starting.Result.DisposeAsync().AsTask().GetAwaiter().GetResult();
    }
}
