using System.Net;

namespace Server;

/// <summary>How a game server runs. Without further word it serves this machine only.</summary>
public sealed record ServerOptions
{
    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }

    public IPAddress Listen { get; init; } = IPAddress.Loopback;

    /// <summary>Where friends elsewhere come in, if they may from the start. 0 takes a free one.</summary>
    public int? FriendsPort { get; init; }

    /// <summary>Nothing else runs in the process, so a signal to end it shuts the server down in good order.</summary>
    public bool OwnsProcess { get; init; }

    /// <summary>Whoever plays has the server for themselves, until it lets friends in.</summary>
    public bool IsPrivate { get => field && !OwnsProcess; set; } = true;

    /// <summary>The file that holds all players.</summary>
    public string Database { get; init; } = System.IO.Path.Combine(Engine.Paths.Persistent, "server.db");

    /// <summary>The folder of files that clients download.</summary>
    public string Downloads { get; init; } = System.IO.Path.Combine(Engine.Paths.Data, "Download");

    /// <summary>The folder for what clients tell of themselves; without one they keep it to themselves.</summary>
    public string? Journal { get; init; }

    /// <summary>How long an access token holds.</summary>
    public TimeSpan TokenLife { get; init; } = TimeSpan.FromHours(12);

    /// <summary>The only version of the protocol that may play.</summary>
    public string ClientVersion { get; set; } = "2000";

    /// <summary>What players are told while the server is closed; null while it is open.</summary>
    public string? Maintenance { get; set; }

    /// <summary>New players begin far into the game, so that everything can be looked at.</summary>
    public bool Seasoned { get; init; }

    /// <summary>Every battle is dealt with this seed, for whoever wants it to go the same way each time. Without one, chance decides.</summary>
    public int? BattleSeed { get; init; }

    /// <summary>New players have the opening behind them.</summary>
    public bool SkipsOpening { get; init; }

    /// <summary>Players may wipe their own game, as developers want to.</summary>
    public bool AllowsReset { get; set; }

    /// <summary>There is a page that stands for a social network, on which whoever opens it may sign in as anybody.</summary>
    public bool HasSampleNetwork { get; init; }

    /// <summary>Features that clients are to keep closed, by name.</summary>
    public string[] BlockedFeatures { get; set; } = [];

    /// <summary>Missions that a fault has cost the players. Whoever signs in finds them done.</summary>
    public string[] MissionsMadeUp { get; set; } = [];

    /// <summary>The gem shop tells of all its goods in one answer, as newer servers do.</summary>
    public bool SellsInOneAnswer { get; set; }

    /// <summary>The gem shop asks its buyers for their birthday.</summary>
    public bool AsksAges { get; set; }

    /// <summary>Paths besides the server's own.</summary>
    internal IReadOnlyDictionary<string, Calls.Route> Routes { get; init; } = new Dictionary<string, Calls.Route>();

    /// <summary>What the client compares its downloaded data with, and the folder of that data.</summary>
    public string AssetVersion => field ??= File.Exists(VersionFile) ? File.ReadAllText(VersionFile).Trim() : "1";

    /// <summary>What the client compares its tables with.</summary>
    public string MasterDigest { get => field ??= DigestOf(Horizon.FileOf(GameManager.MasterParamSerializedPath)); set; }
    public string QuestDigest => field ??= DigestOf(Horizon.FileOf(GameManager.QuestParamSerializedPath));

    public TimeProvider Time { get; init; } = VIDA.TimeManager.Device;

    /// <summary>
    /// How far the game's clock is ahead of <see cref="Time"/>. Clients show each moment in one fixed zone; with <see cref="LeadOf"/> that is what the
    /// device's own clock shows, so that the game's day is the player's day.
    /// </summary>
    public TimeSpan Lead { get; init; }

    public static TimeSpan LeadOf(TimeProvider device) => device.GetLocalNow().Offset - TimeSpan.FromSeconds(VIDA.TimeManager.UTC2LOCAL);

    /// <summary>The game's time.</summary>
    internal long Now => (Time.GetUtcNow() + Lead).ToUnixTimeSeconds();

    private string VersionFile => System.IO.Path.Combine(Downloads, "VERSION");

    private static string DigestOf(string table)
    {
        string file = System.IO.Path.Combine(Engine.Paths.Data, "Resources", table + ".bytes");
        return File.Exists(file) ? GameManager.DigestOf(File.ReadAllBytes(file)) : "";
    }
}
