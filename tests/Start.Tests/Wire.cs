/*
 * Relays TCP connections from a free loopback port to the server's port and can cut an answer
 * short. Accept starts a Carry for each client, which runs two Copy loops, one per direction. The
 * request loop asks Lets for a limit, and the answer loop spends it through the shared left.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Server.Tests;

/// <summary>Stands between the client and its server, and breaks where a test says so.</summary>
internal sealed class Wire : IDisposable
{
    private readonly TcpListener door = new(IPAddress.Loopback, 0);
    private readonly int server;

    public Wire(string serverAddress)
    {
        server = new Uri(serverAddress).Port;
        door.Start();
        _ = Task.Run(Accept);
    }

    public string Address => $"http://{door.LocalEndpoint}/";

    /// <summary>How many bytes of the answer to a path get through; null for all. The server has done its work by then.</summary>
    public Func<string, int?> Lets { get; set; } = static _ => null;

    public void Dispose() => door.Dispose();

    private async Task Accept()
    {
        while (true) _ = Carry(await door.AcceptTcpClientAsync());
    }

    private async Task Carry(TcpClient client)
    {
        using var near = client;
        using var far = new TcpClient { NoDelay = true };
        near.NoDelay = true;
        await far.ConnectAsync(IPAddress.Loopback, server);
        int? left = null;
        // Whichever direction stops first ends both, since leaving the method disposes the two
        // clients.
        await Task.WhenAny(
            Copy(near.GetStream(), far.GetStream(), bytes =>
            {
                // A chunk that opens with a request line sets the limit anew, so a reused
                // connection gets one per request.
                if (Encoding.ASCII.GetString(bytes.Span).Split(' ', 3) is ["GET" or "POST", var path, _]) left = Lets(path);
                return bytes.Length;
            }),
            Copy(far.GetStream(), near.GetStream(), bytes =>
            {
                // With 100 left, a read of 60 passes whole and leaves 40; a next read of 70 passes
                // 40, and Copy stops. Null stays null through the subtraction.
                int passing = Math.Min(bytes.Length, left ?? int.MaxValue);
                left -= passing;
                return passing;
            }));
    }

    private static async Task Copy(Stream from, Stream to, Func<ReadOnlyMemory<byte>, int> passing)
    {
        var buffer = new byte[1 << 16];
        for (int read; (read = await from.ReadAsync(buffer)) > 0;)
        {
            int passed = passing(buffer.AsMemory(0, read));
            await to.WriteAsync(buffer.AsMemory(0, passed));
            if (passed < read) return;
        }
    }
}
