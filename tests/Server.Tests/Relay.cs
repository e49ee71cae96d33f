using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Server.Tests;

/// <summary>Stands between client and server and passes everything on, until it is told to spoil answers.</summary>
internal sealed class Relay : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly int serverPort;

    public Relay(string server)
    {
        serverPort = new Uri(server).Port;
        listener.Start();
        _ = Accept();
    }

    public string Address => $"http://{listener.LocalEndpoint}/";

    /// <summary>What the client gets instead of an answer before the line goes dead; null passes answers on.</summary>
    public string? Instead { get; set; }

    public void Dispose() => listener.Dispose();

    private async Task Accept()
    {
        while (true) _ = Pass(await listener.AcceptTcpClientAsync().ConfigureAwait(false));
    }

    private async Task Pass(TcpClient client)
    {
        using var near = client;
        using var far = new TcpClient();
        await far.ConnectAsync(IPAddress.Loopback, serverPort).ConfigureAwait(false);
        _ = near.GetStream().CopyToAsync(far.GetStream());
        byte[] bytes = new byte[1 << 16];
        while (await far.GetStream().ReadAsync(bytes).ConfigureAwait(false) is > 0 and int count)
        {
            string? spoilt = Instead;
            await near.GetStream().WriteAsync(spoilt is null ? bytes.AsMemory(0, count) : Encoding.ASCII.GetBytes(spoilt)).ConfigureAwait(false);
            if (spoilt is not null) return;
        }
    }
}
