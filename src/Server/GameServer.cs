using System.Net.Sockets;
using Engine;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Server.Accounts;
using Server.Calls;
using Server.Hosting;
using Server.Http;
using Server.Players;
using Server.Rooms;

namespace Server;

/// <summary>The game server: answers the client over HTTP and keeps the players in one file. It may run inside the game's process.</summary>
public sealed class GameServer : IAsyncDisposable
{
    private const int MostConnections = 2000;

    private readonly WebApplication host;
    private readonly Endpoint endpoint;
    private readonly Database database;
    private readonly AccountBook accounts;
    private readonly PlayerBook players;
    private readonly CancellationTokenSource closing = new();
    private readonly Task copying;

    private WebApplication? door;
    private Door? entrance;
    private HostKey? key;

    private GameServer(WebApplication host, Endpoint endpoint, Database database, AccountBook accounts, PlayerBook players, ServerOptions options)
    {
        this.host = host;
        this.endpoint = endpoint;
        this.database = database;
        this.accounts = accounts;
        this.players = players;
        Options = options;
        Address = AddressOf(host) + "/";
        copying = Task.Run(() => SaveCopies.Keep(options.Database, closing.Token));
    }

    public ServerOptions Options { get; }

    /// <summary>Where it listens, with a final slash.</summary>
    public string Address { get; }

    /// <summary>Whether a friend plays here at this moment.</summary>
    public bool HasGuests => entrance is { HasGuests: true };

    /// <summary>What friends need to come in.</summary>
    /// <param name="name">The name or number under which they reach this machine.</param>
    public Invitation Invite(string name) =>
        (key ?? throw new InvalidOperationException("It isn't open to friends.")).Invite(name, new Uri(AddressOf(door!)).Port);

    public static async Task<GameServer> Start(ServerOptions? options = null)
    {
        options ??= new ServerOptions();
        var database = new Database(options.Database);
        GameServer server;
        try
        {
            var accounts = new AccountBook(database, options);
            var players = new PlayerBook(database);
            players.Follow(options);
            var endpoint = new Endpoint(options, Routes.All, database, accounts, players, new RoomService());
            var host = await Listen(endpoint, options, kestrel => kestrel.Listen(options.Listen, options.Port)).ConfigureAwait(false);
            server = new GameServer(host, endpoint, database, accounts, players, options);
        }
        catch (Exception e)
        {
            database.Dispose(); // whoever removes the trouble may try again
            if (e is DamagedRecordException) throw new DamagedSaveException(options.Database);
            throw;
        }
        if (options.FriendsPort is not { } port) return server;
        try
        {
            await server.LetFriendsIn(port).ConfigureAwait(false);
        }
        catch
        {
            await server.DisposeAsync().ConfigureAwait(false);
            throw;
        }
        return server;
    }

    /// <summary>Opens the door for friends elsewhere, if it isn't open yet. It closes with the server.</summary>
    /// <param name="port">0 takes a free one.</param>
    /// <exception cref="NoWayException">The player can do something about it.</exception>
    public async Task LetFriendsIn(int port)
    {
        if (door is not null) return;
        var made = HostKey.In(Path.GetDirectoryName(Options.Database)!);
        entrance = new Door(made);
        try
        {
            door = await Listen(endpoint, Options, kestrel => entrance.Open(kestrel, port)).ConfigureAwait(false);
        }
        catch (Exception e)
        {
            made.Dispose();
            if (e is SocketException or IOException { InnerException: AddressInUseException }) throw new NoWayException("HOST_PORT_TAKEN", e, port);
            throw;
        }
        (key, Options.IsPrivate) = (made, false);
    }

    /// <summary>
    /// What a store's launcher passes to the game to prove that the store's player of that number plays. The server on this save plays the store,
    /// whether it runs or not.
    /// </summary>
    public static string Launch(int viewer, ServerOptions? options = null)
    {
        options ??= new ServerOptions();
        using var database = new Database(options.Database);
        return new AccountBook(database, options).Launch(viewer);
    }

    /// <summary>Whether a device is known, with that secret.</summary>
    public bool Knows(string? device, string? secret) => device is not null && secret is not null && accounts.Check(device, secret) is not null;

    /// <summary>
    /// Gives whoever plays in this game a new device, for a game that has lost its own. Null if nobody has played here. Only the program around the
    /// server can ask for it.
    /// </summary>
    /// <param name="name">What the game remembers of them; saves of older versions know no more.</param>
    public string? WelcomeHome(string secret, string? name) => database.Transaction(() =>
    {
        players.Begin();
        long? player = accounts.PlayerAtHome ?? accounts.Players.Cast<long?>().FirstOrDefault(id => players.Get(id!.Value).Data.Now is { newgame_at: > 0 } known && known.name == name && name is { Length: > 0 });
        return player is { } found ? accounts.AddDevice(secret, found) : null;
    }, undo: players.Forget);

    /// <summary>What the player has to hear when a save can't be opened or written.</summary>
    public static Trouble? TroubleBehind(Exception e) => Database.TroubleBehind(e);

    internal void ForgetTokens() => accounts.ForgetTokens();

    internal string TokenOf(string device, string secret) => accounts.Authorize(device, secret)!;

    /// <summary>Runs until the program is told to end.</summary>
    public Task Wait() => ((IHost)host).WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        foreach (var listener in new[] { door, host })
        {
            if (listener is null) continue;
            await listener.StopAsync().ConfigureAwait(false);
            await listener.DisposeAsync().ConfigureAwait(false);
        }
        await closing.CancelAsync().ConfigureAwait(false);
        await copying.ConfigureAwait(false);
        closing.Dispose();
        database.Dispose();
        key?.Dispose();
    }

    private static string AddressOf(WebApplication listener) => listener.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();

    private static async Task<WebApplication> Listen(Endpoint endpoint, ServerOptions options, Action<KestrelServerOptions> where)
    {
        // It would watch the folder that the game was started in, with all below it, for settings that there are none of.
        var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions { Args = ["--hostBuilder:reloadConfigOnChange=false"] });
        builder.Logging.ClearProviders();
        if (!options.OwnsProcess) builder.Services.AddSingleton<IHostLifetime, Lodger>();
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            where(kestrel);
            kestrel.AddServerHeader = false;
            Frugal(kestrel.Limits);
        });
        var listener = builder.Build();
        listener.UseWebSockets();
        listener.Run(endpoint.Answer);
        try
        {
            await listener.StartAsync().ConfigureAwait(false);
        }
        catch
        {
            await listener.DisposeAsync().ConfigureAwait(false);
            throw;
        }
        return listener;
    }

    /// <summary>Whoever connects costs little until it is known who they are, and those who dawdle are let go.</summary>
    private static void Frugal(KestrelServerLimits limits)
    {
        limits.MaxConcurrentConnections = MostConnections;
        limits.MaxConcurrentUpgradedConnections = RoomService.MostGuests;
        limits.MaxRequestHeadersTotalSize = 16 << 10;
        limits.MaxRequestBufferSize = 64 << 10;
        limits.MaxRequestBodySize = Endpoint.LongestBody;
        limits.RequestHeadersTimeout = TimeSpan.FromSeconds(10);
        limits.MinRequestBodyDataRate = new MinDataRate(bytesPerSecond: 4 << 10, gracePeriod: TimeSpan.FromSeconds(5));
        limits.MinResponseDataRate = new MinDataRate(bytesPerSecond: 32 << 10, gracePeriod: TimeSpan.FromSeconds(5));
    }

    /// <summary>Leaves the process's signals alone. The usual lifetime would swallow them, and the game around it would never end.</summary>
    private sealed class Lodger : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
