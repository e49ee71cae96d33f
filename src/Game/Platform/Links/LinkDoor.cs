using System.Globalization;
using System.IO.Pipes;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace VIDA;

/// <summary>
/// Whoever starts the program while the game runs already gets that game: the second start knocks here, with its link if it has one, and ends.
/// Only the same user can do so.
/// </summary>
public sealed class LinkDoor : IDisposable
{
    private const int Patience = 500; // milliseconds; a game that runs opens at once
    private const int Longest = 4096;

    private readonly CancellationTokenSource closing = new();
    private readonly Task keeping;

    private LinkDoor(Action called) => keeping = Keep(called); // it stands open before this returns

    /// <summary>One for each folder of saves, and for each player whom a store's launcher names: they are different ones.</summary>
    private static string NameFor(string saves) =>
        "tessaril-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(saves) + LaunchedPlayer)))[..16];

    /// <summary>Empty unless a store's launcher has started the game.</summary>
    public static string LaunchedPlayer => Vrn.Auth.Orvauth.DMMGamesStore.Device.Instance is { ViewerId: > 0 and var id } ? id.ToString(CultureInfo.InvariantCulture) : "";

    /// <param name="called">Called on the main thread after somebody has knocked.</param>
    public static LinkDoor Open(Action called) => new(called);

    /// <summary>False if no game runs that could take it.</summary>
    /// <param name="link">Empty for whoever only wants the game.</param>
    /// <param name="saves">Asks only the game that plays on the saves in that folder, and only once.</param>
    public static bool HandIn(string link, string? saves = null)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameFor(saves ?? Paths.Persistent), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(saves is null ? Patience : 0);
            pipe.Write(Encoding.UTF8.GetBytes(link));
            return true;
        }
        catch (Exception e) when (e is IOException or SocketException or TimeoutException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public void Dispose()
    {
        closing.Cancel();
        keeping.Wait();
        closing.Dispose();
    }

    private async Task Keep(Action called)
    {
        NamedPipeServerStream? next = null;
        try
        {
            next = Await();
            while (true)
            {
                await next.WaitForConnectionAsync(closing.Token).ConfigureAwait(false);
                using var pipe = next;
                next = Await(); // before the other closes, so that nobody finds the door shut
                if (await Read(pipe).ConfigureAwait(false) is { } link) GameLoop.Post(() => Take(link, called));
            }
        }
        catch (OperationCanceledException)
        {
            // The game ends.
        }
        catch (Exception e) when (e is IOException or SocketException or UnauthorizedAccessException)
        {
            EngineLog.Warning("A second start won’t find this game: " + e.Message);
        }
        finally
        {
            next?.Dispose();
        }

        static NamedPipeServerStream Await() =>
            new(NameFor(Paths.Persistent), PipeDirection.In, 2, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
    }

    private async Task<string?> Read(NamedPipeServerStream pipe)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(closing.Token);
        patience.CancelAfter(Patience);
        byte[] bytes = new byte[Longest];
        try
        {
            int length = await pipe.ReadAtLeastAsync(bytes, Longest, throwOnEndOfStream: false, patience.Token).ConfigureAwait(false);
            string link = Encoding.UTF8.GetString(bytes, 0, length);
            return link == "" || link.StartsWith(FlowNode_OnUrlSchemeLaunch.Prefix, StringComparison.Ordinal) ? link : null;
        }
        catch (Exception e) when (e is IOException || e is OperationCanceledException && !closing.IsCancellationRequested)
        {
            return null; // whoever it was had nothing to say
        }
    }

    private static void Take(string link, Action called)
    {
        if (link != "")
        {
            UrlSchemePlugin.LaunchUrl = link;
            UrlScheme.Instance.Receive();
        }
        called();
    }
}
