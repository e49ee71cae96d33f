using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Text;
using Engine;

namespace Server.Hosting;

/// <summary>
/// The way to a friend's game. The client speaks plainly to a port of its own machine, and all that it says leaves the machine through TLS, to
/// exactly the game that the invitation names. So no part of the client can forget to check.
/// </summary>
public sealed class Passage : IDisposable
{
    private readonly Invitation invitation;
    private readonly byte[] greeting;
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource closing = new();

    private Passage(Invitation invitation, string rules)
    {
        (this.invitation, greeting) = (invitation, Greeting.Of(invitation.Word, rules));
        listener.Start();
    }

    /// <summary>Why the last connection wasn't let in, if somebody was there. The friend may have renewed the line or the game while this one is open.</summary>
    public NoWayException? Refusal { get; private set; }

    /// <summary>Where the client finds the friend's server.</summary>
    public string Address => $"http://{listener.LocalEndpoint}/";

    /// <exception cref="NoWayException">The friend's game isn't there, or doesn't let this one in.</exception>
    public static Task<Passage> Open(Invitation invitation) => Open(invitation, Greeting.Rules);

    internal static async Task<Passage> Open(Invitation invitation, string rules)
    {
        var passage = new Passage(invitation, rules);
        try
        {
            using var far = await passage.Greet(CancellationToken.None).ConfigureAwait(false);
            await Welcome(far, CancellationToken.None).ConfigureAwait(false);
        }
        catch
        {
            passage.Dispose();
            throw;
        }
        _ = passage.Accept();
        return passage;
    }

    public void Dispose()
    {
        closing.Cancel();
        listener.Dispose();
    }

    private async Task Accept()
    {
        try
        {
            while (true) _ = Pass(await listener.AcceptTcpClientAsync(closing.Token).ConfigureAwait(false));
        }
        catch (Exception e) when (e is OperationCanceledException or ObjectDisposedException or SocketException)
        {
            // The game ends.
        }
    }

    private async Task Pass(TcpClient client)
    {
        using var near = client;
        near.NoDelay = true;
        using var end = CancellationTokenSource.CreateLinkedTokenSource(closing.Token);
        try
        {
            using var far = await Greet(end.Token).ConfigureAwait(false);
            var there = near.GetStream().CopyToAsync(far, end.Token); // needn't wait for the welcome
            await Welcome(far, end.Token).ConfigureAwait(false);
            Refusal = null;
            var back = far.CopyToAsync(near.GetStream(), end.Token);
            // Once one side has hung up, the other has nobody to talk to.
            await Task.WhenAny(there, back).ConfigureAwait(false);
            await end.CancelAsync().ConfigureAwait(false);
            await Task.WhenAll(there, back).ConfigureAwait(false);
        }
        catch (Exception e) when (e is NoWayException or IOException or OperationCanceledException or ObjectDisposedException)
        {
            // The client sees a line that went dead, and tells the player as for any server.
            if (e is NoWayException trouble) Refusal = await WhyNot(trouble, end.Token).ConfigureAwait(false);
        }
    }

    /// <summary>A door that shuts while the client still speaks may cut off its own answer, so it is asked once more with the greeting alone.</summary>
    private async Task<NoWayException?> WhyNot(NoWayException trouble, CancellationToken stop)
    {
        if (!trouble.HasHungUp) return trouble.IsRefusal ? trouble : null;
        try
        {
            using var far = await Greet(stop).ConfigureAwait(false);
            await Welcome(far, stop).ConfigureAwait(false);
        }
        catch (NoWayException e) when (e.IsRefusal)
        {
            return e;
        }
        catch (Exception e) when (e is NoWayException or OperationCanceledException)
        {
            // It has gone meanwhile, or this game ends.
        }
        return null;
    }

    /// <summary>A connection on which the friend's server has been told who comes.</summary>
    private async Task<SslStream> Greet(CancellationToken stop)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        limit.CancelAfter(Greeting.Patience);
        var socket = new TcpClient { NoDelay = true };
        bool isOther = false;
        try
        {
            await socket.ConnectAsync(invitation.Host, invitation.Port, limit.Token).ConfigureAwait(false);
            var secure = new SslStream(socket.GetStream());
            var terms = new SslClientAuthenticationOptions
            {
                TargetHost = "tessaril",
                // The invitation says which certificate it has to be. Names, dates and who signed it say nothing.
                RemoteCertificateValidationCallback = (_, certificate, _, _) => !(isOther = certificate is null || !invitation.IsOf(certificate.GetRawCertData())),
            };
            await secure.AuthenticateAsClientAsync(terms, limit.Token).ConfigureAwait(false);
            await secure.WriteAsync(greeting, limit.Token).ConfigureAwait(false);
            return secure;
        }
        catch (Exception e)
        {
            socket.Dispose();
            if (e is OperationCanceledException && stop.IsCancellationRequested) throw;
            throw NoWay(e, isOther);
        }
    }

    private NoWayException NoWay(Exception e, bool isOther) => e switch
    {
        SocketException { SocketErrorCode: SocketError.HostNotFound or SocketError.NoData or SocketError.TryAgain } => new("JOIN_NO_ADDRESS", e, invitation.Host),
        SocketException or OperationCanceledException => new("JOIN_NOBODY", e, invitation, invitation.Port),
        _ => new(isOther ? "JOIN_OTHER_GAME" : "JOIN_NO_GAME", e, invitation),
    };

    private static async Task Welcome(Stream far, CancellationToken stop)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        limit.CancelAfter(Greeting.Patience);
        byte[] answer = new byte[Greeting.Welcome.Length]; // the others are longer
        try
        {
            await far.ReadExactlyAsync(answer, limit.Token).ConfigureAwait(false);
        }
        catch (Exception e) when (e is IOException || e is OperationCanceledException && !stop.IsCancellationRequested)
        {
            throw new NoWayException("JOIN_HUNG_UP", e);
        }
        if (answer.AsSpan().SequenceEqual(Greeting.Welcome)) return;
        string? version = Greeting.VersionIn(Encoding.ASCII.GetString(answer) + await Rest(far, limit.Token).ConfigureAwait(false));
        if (version is null) throw new NoWayException("JOIN_OLD_LINE");
        // Who builds the game may have two of the same number.
        throw version == "" || version == Application.Version ? new NoWayException("JOIN_OTHER_VERSION") : new NoWayException("JOIN_OTHER_NUMBER", null, version, Application.Version);
    }

    /// <summary>What else a refusal says. Its first words are enough if the line is cut off then.</summary>
    private static async Task<string> Rest(Stream far, CancellationToken stop)
    {
        try
        {
            using var reader = new StreamReader(far, Encoding.ASCII);
            return await reader.ReadToEndAsync(stop).ConfigureAwait(false);
        }
        catch (Exception e) when (e is IOException or OperationCanceledException)
        {
            return "";
        }
    }
}
