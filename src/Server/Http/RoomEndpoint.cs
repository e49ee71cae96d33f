/*
 * Turns a suitable WebSocket request into a room guest and stays with it until the socket ends.
 * Answer checks the request, accepts the socket and announces the guest; frames then go through
 * Hear to the room service. Arrival, frames and departure all take rooms.Gate, so they don't
 * overlap.
 */
using Microsoft.AspNetCore.Http;
using Server.Rooms;

namespace Server.Http;

/// <summary>Takes a game's connection to the room service, for as long as it lasts.</summary>
internal sealed class RoomEndpoint(RoomService rooms)
{
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(PhotonManager.DisConnectTimeOut);

    public async Task Answer(HttpContext context, long? player, CancellationToken stopping)
    {
        bool isOurs = context.Request.Query["app"] == RoomService.Application && context.Request.Query["version"] == PhotonManager.GAME_VERSION;
        if (player is null || !context.WebSockets.IsWebSocketRequest || !isOurs || rooms.IsCrowded)
        {
            // The first reason that applies wins: a request without a player gets 401 even when
            // the rooms are crowded too.
            context.Response.StatusCode = player is null ? StatusCodes.Status401Unauthorized
                : rooms.IsCrowded ? StatusCodes.Status503ServiceUnavailable : StatusCodes.Status400BadRequest;
            return;
        }
        var terms = new WebSocketAcceptContext { KeepAliveInterval = Patience / 6, KeepAliveTimeout = Patience };
        using var web = await context.WebSockets.AcceptWebSocketAsync(terms).ConfigureAwait(false);
        var socket = new RoomSocket();
        var guest = new Guest(player.Value, frame => socket.Send(frame), socket.Close);
        lock (rooms.Gate) rooms.Arrive(guest);
        try
        {
            await socket.Run(web, Hear, stopping).ConfigureAwait(false);
        }
        finally
        {
            // Runs even if the socket fails or the server stops.
            lock (rooms.Gate) rooms.Depart(guest);
        }

        void Hear(RoomFrame frame)
        {
            lock (rooms.Gate) rooms.Hear(guest, frame);
        }
    }
}
