using System.Net;
using System.Net.Sockets;

namespace Server.Tests;

/// <summary>
/// A port for a server that ends and starts again. Other tests open theirs at the same time, and the system would give them this one meanwhile. Only
/// Linux lets a server listen where somebody holds the port so.
/// </summary>
internal sealed class HeldPort : IDisposable
{
    private readonly Socket holder = new(SocketType.Stream, ProtocolType.Tcp);

    public HeldPort()
    {
        holder.Bind(new IPEndPoint(IPAddress.IPv6Any, 0));
        Number = ((IPEndPoint)holder.LocalEndPoint!).Port;
        if (!OperatingSystem.IsLinux()) holder.Dispose();
    }

    public int Number { get; }

    public void Dispose() => holder.Dispose();
}
