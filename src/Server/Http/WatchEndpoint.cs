/*
 * Streams a match's log as text to one watcher by looking for news at short intervals. Open reads
 * the room's name from the body and asks to watch; Answer then sends what is new until the match
 * is told, the seat is lost or the connection ends. The log is read under rooms.Gate.
 */
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Server.Calls;
using Server.Rooms;
using static VIDA.Network;

namespace Server.Http;

/// <summary>Tells a match to somebody who watches it, for as long as both last.</summary>
internal sealed class WatchEndpoint(RoomService rooms)
{
    public const string Path = "photon/watching/view";

    private const string StillThere = "\r";
    private const int LooksForSignOfLife = 25;

    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(200);

    public async Task Answer(HttpContext context, long player, byte[] body, CancellationToken stopping)
    {
        // Compared by reference, which tells this request from another one by the same player.
        object seat = new();
        var (name, log, refusal) = Open(body, player, seat);
        context.Response.ContentType = "text/plain; charset=utf-8";
        if (log is null)
        {
            await context.Response.WriteAsync($"{{\"stat\":{(int)refusal}}}", stopping).ConfigureAwait(false);
            return;
        }
        using var ends = CancellationTokenSource.CreateLinkedTokenSource(stopping, context.RequestAborted);
        try
        {
            int read = 0;
            bool isOver = false;
            for (int looks = 0; !isOver; looks++)
            {
                string fresh;
                lock (rooms.Gate)
                {
                    fresh = log.From(ref read);
                    // A finished match ends the loop only once a look finds nothing new, so its
                    // last lines still go out. Another seat for this player, or none, makes this
                    // look the last.
                    isOver = log.Watchers.GetValueOrDefault(player) != seat || log.IsOver && fresh.Length == 0;
                }
                // Looks 0, 25, 50 and so on send this if they find nothing: at 200 ms a look,
                // about every five seconds.
                if (fresh.Length == 0 && looks % LooksForSignOfLife == 0) fresh = StillThere;
                if (fresh.Length > 0)
                {
                    // Outside the lock, so that a slow watcher doesn't hold up the rooms.
                    await context.Response.Body.WriteAsync(Encoding.ASCII.GetBytes(fresh), ends.Token).ConfigureAwait(false);
                    await context.Response.Body.FlushAsync(ends.Token).ConfigureAwait(false);
                }
                await Task.Delay(Pause, ends.Token).ConfigureAwait(false);
            }
        }
        catch (OperationCanceledException)
        {
            // They have seen enough.
        }
        finally
        {
            lock (rooms.Gate) rooms.StopWatching(name, log, player, seat);
        }
    }

    private (string Name, MatchLog? Log, EErrCode Refusal) Open(byte[] body, long player, object seat)
    {
        try
        {
            using var request = JsonDocument.Parse(body);
            string name = request.RootElement.GetProperty("param").GetProperty("roomname").GetString() ?? "";
            lock (rooms.Gate) return (name, rooms.Watch(name, player, seat), EErrCode.Success);
        }
        catch (GameError refused)
        {
            return ("", null, refused.Code);
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            // Broken JSON, a missing property and a roomname that is a number all end here.
            return ("", null, EErrCode.IllegalParam);
        }
    }
}
