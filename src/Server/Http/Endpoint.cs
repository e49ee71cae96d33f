using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using Engine;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Server.Accounts;
using Server.Calls;
using Server.Features;
using Server.Hosting;
using Server.Players;
using Server.Rooms;
using static VIDA.Network;

namespace Server.Http;

/// <summary>The way of a request through the server: unpack, find who asks, answer, save, pack.</summary>
internal sealed class Endpoint(
    ServerOptions options, IReadOnlyDictionary<string, Route> routes, Database database, AccountBook accounts, PlayerBook players, RoomService rooms)
{
    public const int LongestBody = 1 << 20;

    /// <summary>What may be asked without a token fits into this.</summary>
    private const int LongestOfStranger = 16 << 10;

    private const int OrdinaryBody = 64 << 10, Piece = 64 << 10;

    private const int Unauthorized = 401, Closed = 479;
    private const string Bearer = "orvauth ";

    private readonly Downloads downloads = new(options.Downloads);
    private readonly Journal journal = new(options.Journal);

    // Requests that take megabytes wait for a turn before they take any, so that many at once can't fill the memory.
    // So do those that keep a processor busy.
    private readonly SemaphoreSlim longBodies = new(4), longChecks = new(2);

    // A few at a time leave the processors to others. They take no memory, so whoever reads slowly needn't keep the next one waiting for long.
    private readonly SemaphoreSlim fixedTurns = new(4);
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);
    private readonly ConcurrentDictionary<(Route, bool Packed, bool Compressed), Lazy<Task<byte[]>>> fixedBodies = new();

    public async Task Answer(HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        string path = request.Path.Value!.TrimStart('/');
        if (path.StartsWith(Downloads.Prefix, StringComparison.Ordinal))
        {
            await downloads.Answer(response, path).ConfigureAwait(false);
            return;
        }
        if (path.StartsWith(Journal.Prefix, StringComparison.Ordinal))
        {
            await journal.Answer(context, path).ConfigureAwait(false);
            return;
        }
        if (Pages.Has(path))
        {
            await Pages.Answer(context, path, options).ConfigureAwait(false);
            return;
        }
        if (options.Maintenance is { } notice && path != "chkver2")
        {
            await Close(response, notice).ConfigureAwait(false);
            return;
        }
        var who = accounts.Find(TokenOf(request));
        if (path == RoomFrame.Path)
        {
            var stopping = context.RequestServices.GetRequiredService<IHostApplicationLifetime>().ApplicationStopping;
            await new RoomEndpoint(rooms).Answer(context, who?.Player, stopping).ConfigureAwait(false);
            return;
        }
        var route = routes.GetValueOrDefault(path) ?? options.Routes.GetValueOrDefault(path);
        if (who is null && route is { About.Guest: false })
        {
            // The client fetches a new token and sends the request again.
            response.StatusCode = Unauthorized;
            await response.WriteAsync("EXPIRED TOKEN").ConfigureAwait(false);
            return;
        }
        bool isShort = who is null || route is null or { About.Guest: true };
        if (isShort) context.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = LongestOfStranger;
        var turns = route is { Prepare: not null } ? longChecks : !isShort && request.ContentLength is null or > OrdinaryBody ? longBodies : null;
        if (turns is not null) await turns.WaitAsync(context.RequestAborted).ConfigureAwait(false);
        try
        {
            await Answer(context, path, route, who).ConfigureAwait(false);
        }
        finally
        {
            turns?.Release();
        }
    }

    private async Task Answer(HttpContext context, string path, Route? route, Identity? who)
    {
        var (request, response) = (context.Request, context.Response);
        var payload = Payload.Of(request, who?.Token, who?.Device);
        byte[] body = await ReadBody(request).ConfigureAwait(false);
        if (path == WatchEndpoint.Path && who is not null)
        {
            await new WatchEndpoint(rooms).Answer(context, who.Player, body, context.RequestServices.GetRequiredService<IHostApplicationLifetime>().ApplicationStopping).ConfigureAwait(false);
            return;
        }
        if (route is { About.Fixed: true })
        {
            var parts = await Fixed(route, payload, body).ConfigureAwait(false);
            bool hasTurn = await fixedTurns.WaitAsync(Patience, context.RequestAborted).ConfigureAwait(false);
            try
            {
                await payload.Send(response, parts, context.RequestAborted).ConfigureAwait(false);
            }
            finally
            {
                if (hasTurn) fixedTurns.Release();
            }
            return;
        }
        var answer = Barrier(route, who, request.Headers) is { } barrier
            ? new KeptAnswer(200, Failure(new GameError(barrier), payload, null))
            : Answer(route, who, payload, body, context);
        response.StatusCode = answer.Status;
        if (answer.Body is null) return;
        payload.Describe(response);
        byte[] sealedBody = payload.Seal(answer.Body);
        response.ContentLength = sealedBody.Length;
        // At once, all of it would be copied before the first byte leaves.
        for (int sent = 0; sent < sealedBody.Length; sent += Piece)
            await response.Body.WriteAsync(sealedBody.AsMemory(sent, Math.Min(Piece, sealedBody.Length - sent)), context.RequestAborted).ConfigureAwait(false);
    }

    /// <summary>What sends a player back to the title: the client or its data are older than the server's, or the game went on at another device.</summary>
    private EErrCode? Barrier(Route? route, Identity? who, IHeaderDictionary headers)
    {
        if (who is null || route is null or { About.Guest: true }) return null;
        if (IsOld("x-app-ver", options.ClientVersion)) return EErrCode.Version;
        if (IsOld("x-asset-ver", options.AssetVersion)) return EErrCode.AssetVersion;
        return who.IsLeft ? EErrCode.NoSID : null;

        bool IsOld(string header, string current) => headers[header].ToString() is { Length: > 0 } told && told != current;
    }

    /// <summary>An answer around a body that is packed once for all. Nobody's thread waits for that.</summary>
    private async Task<ReadOnlyMemory<byte>[]> Fixed(Route route, Payload payload, byte[] body)
    {
        Call? call = null;
        try
        {
            using var document = payload.Read(body);
            call = new Call(document?.RootElement ?? default, who: null, accounts, players, options);
            var packed = fixedBodies.GetOrAdd(
                (route, payload.Packed, payload.Packed && payload.Compressed), _ => new(() => Task.Run(() => payload.PackBody(route.Answer(call)!))));
            return payload.Wrap(new Envelope(EErrCode.Success, "", call.Now, call.Ticket, null), await packed.Value.ConfigureAwait(false));
        }
        catch (Exception e)
        {
            return [Failure(e, payload, call)];
        }
    }

    /// <summary>Answers one request in one transaction: what it changed is saved with its answer or not at all.</summary>
    private KeptAnswer Answer(Route? route, Identity? who, Payload payload, byte[] body, HttpContext context)
    {
        var request = context.Request;
        Call? call = null;
        try
        {
            using var document = payload.Read(body);
            call = new Call(document?.RootElement ?? default, who, accounts, players, options)
            {
                Host = $"{request.Scheme}://{request.Host}/", Sender = Sender(context.Connection.RemoteIpAddress), Rooms = rooms,
                IsAtHome = !options.OwnsProcess && context.Features.Get<FromElsewhere>() is null,
            };
            Call.Check(route is not null, EErrCode.API);
            route.Prepare?.Invoke(call);
            while (true)
            {
                try
                {
                    return database.Transaction(
                        () => Answer(route, call, payload, who?.Player.ToString() ?? "", request.Headers["X-ORVANE-REQUEST-ID"].ToString()),
                        undo: players.Forget);
                }
                catch (UnpayableException fault)
                {
                    EngineLog.Exception(fault);
                    call = call.Without(fault.Due);
                }
            }
        }
        catch (Refusal refusal)
        {
            return new KeptAnswer(refusal.Status, refusal.Told is { } told ? RecordText.Write(told) : null);
        }
        catch (Exception e)
        {
            byte[] told = Failure(e, payload, call);
            // Nothing is wrong with the request: the player makes room, and it comes again.
            return Database.TroubleBehind(e) is Trouble.DiskFull or Trouble.SaveUnwritable ? new KeptAnswer(507, null) : new KeptAnswer(200, told);
        }
    }

    private byte[] Failure(Exception e, Payload payload, Call? call)
    {
        var code = e is GameError error ? error.Code : Payload.IsBroken(e) ? EErrCode.IllegalParam : EErrCode.Unknown;
        if (code == EErrCode.Unknown) EngineLog.Exception(e);
        if (Database.TroubleBehind(e) is { } known) Troubles.Note(known);
        return payload.Pack(new Envelope(code, "", options.Now, call?.Ticket ?? 0, null));
    }

    private KeptAnswer Answer(Route route, Call call, Payload payload, string asker, string requestId)
    {
        players.Begin();
        // The client repeats a request whose answer it didn't get.
        if (requestId.Length > 0 && players.FindAnswer(asker, requestId) is { } known) return known;
        var asking = route.About.Guest ? null : players.Get(call.Who.Player);
        if (asking is not null)
        {
            Login.TurnDay(call, asking);
            Guilds.NoteVisit(call, asking);
        }
        object? result = route.Answer(call);
        if (call.Touched is { } touched) Loadouts.Follow(touched);
        if (result is not null && (call.SendsAll ? call.Player : call.Touched) is { } player) Sections.Fill(result, player, call.SendsAll, call);
        // Only now, so that the answer doesn't echo counts that the client may have raised since.
        if (asking is not null) Missions.TakeProgress(call);
        var answer = new KeptAnswer(200, payload.Pack(new Envelope(EErrCode.Success, null, call.Now, call.Ticket, result) { Mail = asking is null ? null : Mail.Waiting(asking) }));
        players.Save(asker, requestId, answer);
        return answer;
    }

    private static async Task<byte[]> ReadBody(HttpRequest request)
    {
        if (request.ContentLength is 0 or null && request.Method == "GET") return [];
        using var whole = new MemoryStream((int)Math.Min(request.ContentLength ?? 0, OrdinaryBody));
        await request.Body.CopyToAsync(whole).ConfigureAwait(false);
        return whole.ToArray();
    }

    /// <summary>The network address, as far as it tells senders apart: whoever has one of the long kind has all that begin alike.</summary>
    private static string Sender(IPAddress? address) => address switch
    {
        null => "",
        { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false } => Convert.ToHexString(address.GetAddressBytes().AsSpan(0, 8)),
        _ => address.MapToIPv4().ToString(),
    };

    private static string? TokenOf(HttpRequest request) =>
        request.Headers.Authorization.ToString() is var header && header.StartsWith(Bearer, StringComparison.Ordinal) ? header[Bearer.Length..] : null;

    private static async Task Close(HttpResponse response, string notice)
    {
        response.StatusCode = Closed;
        response.ContentType = "application/json; charset=utf-8";
        var told = new Dictionary<string, object> { ["stat"] = (int)EErrCode.Maintenance, ["stat_msg"] = notice, ["multi_msg"] = new { en = notice } };
        await response.Body.WriteAsync(Encoding.UTF8.GetBytes(JsonSerializer.Serialize(told))).ConfigureAwait(false);
    }
}
