using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Server.Hosting;

/// <summary>Counts who has connected and not yet said the word. Somebody who came thousands of times at once would keep friends out.</summary>
internal sealed class Porch
{
    /// <summary>Several friends may share an address, and each game comes some times at once.</summary>
    private const int MostFromOneAddress = 50;

    private readonly Lock gate = new();
    private readonly Dictionary<IPAddress, List<ConnectionContext>> waiting = [];

    public async Task Admit(ConnectionContext connection, ConnectionDelegate next)
    {
        var address = (connection.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;
        ConnectionContext? silent = null;
        lock (gate)
        {
            if (!waiting.TryGetValue(address, out var others)) waiting.Add(address, others = []);
            if (others.Count >= MostFromOneAddress)
            {
                silent = others[0]; // a friend has the word ready, so whoever was silent for longest is none
                others.RemoveAt(0);
            }
            others.Add(connection);
        }
        silent?.Abort();
        var stay = new Stay(this, address, connection);
        connection.Features.Set(stay);
        try
        {
            await next(connection).ConfigureAwait(false);
        }
        finally
        {
            stay.End();
        }
    }

    /// <summary>Somebody's time on the porch, which ends once: with the word, or when they go.</summary>
    public sealed class Stay(Porch porch, IPAddress address, ConnectionContext connection)
    {
        public void End()
        {
            lock (porch.gate)
            {
                if (porch.waiting.TryGetValue(address, out var all) && all.Remove(connection) && all.Count == 0) porch.waiting.Remove(address);
            }
        }
    }
}
