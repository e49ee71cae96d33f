using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;

namespace VIDA;

/// <summary>
/// The game's connection to the room service. It works on other threads and keeps what arrives until the frame asks for it, so that
/// nothing changes in the middle of one.
/// </summary>
public sealed class RoomClient
{
    private readonly ConcurrentQueue<RoomFrame> inbox = new();
    private readonly RoomSocket socket = new();
    private readonly Task<Ending> running;

    /// <param name="server">The game server's address.</param>
    /// <param name="token">Proves who the player is.</param>
    public RoomClient(Uri server, string token, string application, string version, TimeSpan patience)
    {
        var address = new UriBuilder(new Uri(server, RoomFrame.Path))
        {
            Scheme = server.Scheme == Uri.UriSchemeHttps ? Uri.UriSchemeWss : Uri.UriSchemeWs,
            Query = $"app={Uri.EscapeDataString(application)}&version={Uri.EscapeDataString(version)}",
        };
        running = Task.Run(() => Run(address.Uri, token, patience));
    }

    public enum Ending { Closed, TimedOut, Crowded }

    /// <summary>How it ended, once it has and everything that came was taken.</summary>
    public Ending? End => running.IsCompleted && inbox.IsEmpty ? running.IsCompletedSuccessfully ? running.Result : Ending.Closed : null;

    public bool Send(RoomFrame frame) => socket.Send(frame);

    public RoomFrame? Take() => inbox.TryDequeue(out var frame) ? frame : null;

    public void Close() => socket.Close();

    private async Task<Ending> Run(Uri address, string token, TimeSpan patience)
    {
        using var web = new ClientWebSocket();
        using var limit = new CancellationTokenSource(patience);
        web.Options.Proxy = new OuterProxy();
        web.Options.SetRequestHeader("Authorization", "orvauth " + token);
        (web.Options.KeepAliveInterval, web.Options.KeepAliveTimeout, web.Options.CollectHttpResponseDetails) = (patience / 6, patience, true);
        try
        {
            await web.ConnectAsync(address, limit.Token).ConfigureAwait(false);
            return await socket.Run(web, inbox.Enqueue).ConfigureAwait(false) ? Ending.Closed : Ending.TimedOut;
        }
        catch (OperationCanceledException)
        {
            return Ending.TimedOut;
        }
        catch (WebSocketException)
        {
            return web.HttpStatusCode == HttpStatusCode.ServiceUnavailable ? Ending.Crowded : Ending.Closed;
        }
    }
}
