using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Server;
using Server.Hosting;
using VIDA;

namespace Tessaril;

/// <summary>Two people on two machines: one opens the game to friends, the others join with the line that they are sent.</summary>
internal static class Friends
{
    /// <summary>Always the same, so that a line holds and a router can be told.</summary>
    private const int UsualPort = 7433;

    /// <summary>Where friends find this machine: a name or number, with the port if it isn't the usual one.</summary>
    private static string place = "";

    private static EmbedWindowYesNo? leaving;

    /// <summary>The player said "host".</summary>
    public static bool AreWelcome { get; private set; }

    public static ServerOptions Options => new() { FriendsPort = AreWelcome ? PortOf(place) ?? UsualPort : null };

    /// <returns>False if it can't be read.</returns>
    public static bool Welcome(string? given)
    {
        (AreWelcome, place) = (true, given ?? "");
        return given is null || Uri.TryCreate("https://" + given, UriKind.Absolute, out var address) && address.PathAndQuery == "/" && !given.Contains('/');
    }

    /// <summary>
    /// Each friend's game has folders of its own on this machine: what the player has at home stays as it is, and no server hears how the player
    /// proves to another who they are.
    /// </summary>
    public static void KeepApart()
    {
        if (!Invitation.TryRead(LocalServer.Other, out var invitation)) return;
        string folder = Path.Combine(Folder, invitation.Folder);
        (Paths.Persistent, Paths.Cache) = (SavesIn(folder), Path.Combine(folder, "cache"));
    }

    /// <summary>A link that somebody follows while they play at a friend's leads to a room there.</summary>
    public static bool TakeLink(string link) => Directory.Exists(Folder) && Directory.GetDirectories(Folder).Any(folder => LinkDoor.HandIn(link, SavesIn(folder)));

    private static string Folder => Path.Combine(Path.GetDirectoryName(Paths.Persistent)!, "friends");

    private static string SavesIn(string folder) => Path.Combine(folder, "save");

    /// <summary>Has the button in the game do what "host" does from the start.</summary>
    /// <param name="port">0 takes a free one.</param>
    public static void MayBeLetIn(GameServer? server, int port = UsualPort) => FlowNode_LetFriendsIn.Opens = server is null ? null : () =>
    {
        if (!AreWelcome && (LogMonitor.IsWanted || SocialPage.IsWanted)) return Notice.Words("HOST_SWITCHES"); // friends could use them, too
        try
        {
            Task.Run(() => server.LetFriendsIn(port)).GetAwaiter().GetResult();
        }
        catch (NoWayException trouble)
        {
            return trouble.Message;
        }
        LayLine(server);
        VIDA.Network.Hosting = Hosting.Open;
        return Told;
    };

    /// <summary>What to do with the line. That without an address of the player's own leads to a number that only their network knows.</summary>
    private static string Told => Notice.Words("HOST_OPEN") + (place == "" ? Notice.Words("HOST_NEAR") : "");

    /// <summary>Gives the player the line to send. Not everybody has a console, so it also lies on the clipboard.</summary>
    private static void LayLine(GameServer server)
    {
        string line = server.Invite(place == "" ? OwnAddress() : new Uri("https://" + place).DnsSafeHost).Line;
        Console.WriteLine(line);
        Application.Clipboard = line;
    }

    /// <summary>Tells who has said "host" of the line, as soon as there is a screen for it.</summary>
    public static void Tell(GameServer server)
    {
        LayLine(server);
        bool told = false;
        GameLoop.On(Phase.Input, () =>
        {
            if (told || SceneManager.ActiveScene != "Title") return;
            told = true;
            EmbedSystemMessage.Create(Told, null);
        });
    }

    /// <summary>Closing the window would end the friend's game, too, so the player is asked first. To close it a second time is an answer.</summary>
    public static bool MayBeLeft()
    {
        if (leaving.Exists()) return true;
        leaving = EmbedWindowYesNo.Create(Notice.Words("HOST_LEAVE"), static yes =>
        {
            if (yes) Application.Quit();
        });
        return !leaving.Exists();
    }

    /// <summary>Says why there is no way, and tries again if the player wants.</summary>
    public static void Ask(NoWayException trouble, Action again)
    {
        Console.Error.WriteLine(trouble.Message);
        Notice.AskAgain(trouble.Message, trouble.IsFinal ? null : again);
    }

    private static int? PortOf(string place) =>
        place.LastIndexOf(':') is > 0 and int at && int.TryParse(place.AsSpan(at + 1), NumberStyles.None, CultureInfo.InvariantCulture, out int port) && !place.EndsWith(']') ? port : null;

    /// <summary>The number by which this machine talks to others. Nothing is sent to find out.</summary>
    private static string OwnAddress()
    {
        try
        {
            using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
            socket.Connect(IPAddress.Parse("192.0.2.1"), 9); // an address that nobody has
            return ((IPEndPoint)socket.LocalEndPoint!).Address.ToString();
        }
        catch (SocketException)
        {
            return Dns.GetHostName(); // no network at all
        }
    }
}
