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
    private const string OtherServer = "TESSARIL_SERVER";

    private readonly GameServer? server;

    private LocalServer(GameServer? server) => this.server = server;

    /// <summary>Starts it and tells the client where it is.</summary>
    public static LocalServer Start()
    {
        string? other = System.Environment.GetEnvironmentVariable(OtherServer);
        var server = string.IsNullOrEmpty(other) ? GameServer.Start().GetAwaiter().GetResult() : null;
        Resources.Lay("appserveraddr", new TextAsset { Bytes = Encoding.UTF8.GetBytes(server?.Address ?? other!) });
        BootLoader.OnBoot();
        SceneManager.Loaded += static _ => WebQueue.SceneLoaded();
        return new LocalServer(server);
    }

    public static int Serve(ushort port)
    {
        var server = GameServer.Start(new ServerOptions { Port = port }).GetAwaiter().GetResult();
        Console.WriteLine($"Serving at {server.Address}");
        server.Wait().GetAwaiter().GetResult();
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        return 0;
    }

    public void Dispose() => server?.DisposeAsync().AsTask().GetAwaiter().GetResult();
}
