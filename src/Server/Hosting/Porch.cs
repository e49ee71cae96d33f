using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Server.Hosting;

/// <summary>Counts who has connected and not yet said the word. Somebody who came thousands of times at once would keep friends out.</summary>
internal sealed class Porch
{
    /// <summary>Several friends may share an address, and each game comes some times at once.</summary>
    private const int MostFromOneAddress = 50;

    private readonly Lock gate = new();
    private readonly Dictionary<IPAddress, int> waiting = [];

    public async Task Admit(ConnectionContext connection, ConnectionDelegate next)
    {
        var address = (connection.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;
        lock (gate)
        {
            int others = waiting.GetValueOrDefault(address);
            if (others >= MostFromOneAddress)
            {
                connection.Abort();
                return;
            }
            waiting[address] = others + 1;
        }
        var stay = new Stay(this, address);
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
    public sealed class Stay(Porch porch, IPAddress address)
    {
        private bool hasEnded;

        public void End()
        {
            lock (porch.gate)
            {
                if (hasEnded) return;
                hasEnded = true;
                if (--porch.waiting[address] == 0) porch.waiting.Remove(address);
            }
        }
    }
}
