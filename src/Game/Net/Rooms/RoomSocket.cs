using System.Buffers;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace VIDA;

/// <summary>One end of a connection to the room service. Frames arrive whole and in the order in which they were sent.</summary>
public sealed class RoomSocket
{
    /// <summary>Whoever lets more than these, or so many bytes, wait has stopped reading.</summary>
    private const int MostWaiting = 8192, MostBytesWaiting = 16 * RoomFrame.MostBytes;

    private static readonly TimeSpan Farewell = TimeSpan.FromSeconds(5);

    private readonly Channel<byte[]> outbox = Channel.CreateBounded<byte[]>(MostWaiting);
    private readonly CancellationTokenSource deaf = new();
    private long bytesWaiting;

    /// <summary>False once the connection is ending.</summary>
    public bool Send(RoomFrame frame) => Send(frame.ToBytes());

    /// <param name="bytes">A whole frame.</param>
    public bool Send(byte[] bytes)
    {
        if (Interlocked.Add(ref bytesWaiting, bytes.Length) <= MostBytesWaiting && outbox.Writer.TryWrite(bytes)) return true;
        if (outbox.Writer.TryComplete()) _ = deaf.CancelAsync(); // there is no use in waiting until it has read the rest
        return false;
    }

    /// <summary>Ends the connection after what was sent before.</summary>
    public void Close() => outbox.Writer.TryComplete();

    /// <summary>Carries frames both ways until either side ends it. False if it broke instead.</summary>
    public async Task<bool> Run(WebSocket socket, Action<RoomFrame> received, CancellationToken abort = default)
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(abort, deaf.Token);
        Task reading = Read(socket, received, over.Token), writing = Write(socket, over.Token);
        await Task.WhenAny(reading, writing).ConfigureAwait(false);
        Close();
        over.CancelAfter(Farewell);
        try
        {
            await Task.WhenAll(reading, writing).ConfigureAwait(false);
            return true;
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException)
        {
            return false;
        }
    }

    private static async Task Read(WebSocket socket, Action<RoomFrame> received, CancellationToken abort)
    {
        var whole = new ArrayBufferWriter<byte>();
        while (whole.WrittenCount <= RoomFrame.MostBytes)
        {
            var piece = await socket.ReceiveAsync(whole.GetMemory(4096), abort).ConfigureAwait(false);
            if (piece.MessageType == WebSocketMessageType.Close) return;
            whole.Advance(piece.Count);
            if (!piece.EndOfMessage) continue;
            if (RoomFrame.Read(whole.WrittenSpan) is not { } frame) return;
            whole.ResetWrittenCount();
            received(frame);
        }
    }

    private async Task Write(WebSocket socket, CancellationToken abort)
    {
        await foreach (byte[] bytes in outbox.Reader.ReadAllAsync(abort).ConfigureAwait(false))
        {
            await socket.SendAsync(bytes, WebSocketMessageType.Text, true, abort).ConfigureAwait(false);
            Interlocked.Add(ref bytesWaiting, -bytes.Length);
        }
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, abort).ConfigureAwait(false);
    }
}
