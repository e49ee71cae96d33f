using System.Buffers;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;

namespace Server.Hosting;

/// <summary>The port for friends elsewhere. Nothing of the server can be reached through it before the right word was said.</summary>
internal sealed class Door(HostKey key)
{
    private const int Longest = 1 << 10;

    private int inside;

    /// <summary>Whether a friend's game is connected.</summary>
    public bool HasGuests => Volatile.Read(ref inside) > 0;

    private readonly byte[] greeting = Greeting.Of(Encoding.ASCII.GetString(key.Word), Greeting.Rules);

    // The word and the slashes around it; what follows are the rules.
    private readonly int wordEnds = "GET /".Length + key.Word.Length + 1;

    public void Open(KestrelServerOptions kestrel, int port) => kestrel.ListenAnyIP(port, door =>
    {
        door.Protocols = HttpProtocols.Http1;
        var porch = new Porch();
        door.Use(next => connection => porch.Admit(connection, next));
        door.UseHttps(key.Certificate);
        door.Use(next => connection => Admit(connection, next));
    });

    private async Task Admit(ConnectionContext connection, ConnectionDelegate next)
    {
        byte[] answer;
        try
        {
            answer = await Hear(connection).ConfigureAwait(false);
            await connection.Transport.Output.WriteAsync(answer).ConfigureAwait(false);
        }
        catch (Exception e) when (e is OperationCanceledException or IOException or ConnectionAbortedException)
        {
            return; // somebody who says nothing, or has gone
        }
        if (answer != Greeting.Welcome) return;
        connection.Features.Get<Porch.Stay>()?.End();
        // The friend's own game speaks plainly on its machine, and is told addresses there.
        connection.Features.Set<ITlsConnectionFeature>(null);
        connection.Features.Set(new FromElsewhere());
        Interlocked.Increment(ref inside);
        try
        {
            await next(connection).ConfigureAwait(false);
        }
        finally
        {
            Interlocked.Decrement(ref inside);
        }
    }

    private async Task<byte[]> Hear(ConnectionContext connection)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(connection.ConnectionClosed);
        limit.CancelAfter(Greeting.Patience);
        var input = connection.Transport.Input;
        while (true)
        {
            var read = await input.ReadAsync(limit.Token).ConfigureAwait(false);
            byte[] said = read.Buffer.Slice(0, Math.Min(read.Buffer.Length, Longest)).ToArray();
            if (said.Length < greeting.Length && !Greeting.Ends(said) && !read.IsCompleted)
            {
                input.AdvanceTo(read.Buffer.Start, read.Buffer.End);
                continue;
            }
            bool isFriend = said.Length >= wordEnds && CryptographicOperations.FixedTimeEquals(said.AsSpan(0, wordEnds), greeting.AsSpan(0, wordEnds));
            bool isWelcome = isFriend && said.AsSpan().StartsWith(greeting);
            // What comes behind a greeting is the first request.
            input.AdvanceTo(isWelcome ? read.Buffer.GetPosition(greeting.Length) : read.Buffer.End);
            return isWelcome ? Greeting.Welcome : isFriend ? Greeting.OtherRules : Greeting.NotFound;
        }
    }
}

/// <summary>Lies on each connection that came in by the friends' door.</summary>
internal sealed class FromElsewhere;
