using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.Json;
using Server.Accounts;
using Server.Http;
using Server.Players;
using static VIDA.Network;

namespace Server.Calls;

/// <summary>
/// One request while it is answered: what was asked, who asks, and the common words for answering it. A call that fails a
/// check ends there and changes nothing; what it changed otherwise is saved and sent by itself.
/// </summary>
internal sealed partial class Call(JsonElement request, Identity? who, AccountBook accounts, PlayerBook players, ServerOptions options)
{
    private PlayerState? player;

    /// <summary>The address under which the client reached this server.</summary>
    public string Host { get; init; } = "";

    /// <summary>The network address that the request came from.</summary>
    public string Sender { get; init; } = "";

    /// <summary>It comes from the game that the server is part of, not from friends elsewhere.</summary>
    public bool IsAtHome { get; init; }

    public ServerOptions Options => options;
    public AccountBook Accounts => accounts;

    /// <summary>Unix seconds.</summary>
    public long Now { get; } = options.Now;

    /// <summary>Date and time in the zone that all clients count their days in.</summary>
    public DateTime Date => TimeManager.FromUnixTime(Now);

    /// <summary>Days since 1970, in that zone.</summary>
    public long Today => (Date - DateTime.UnixEpoch).Days;

    /// <summary>Whether some seconds have gone by since a moment. One that is still to come was noted by a clock that was wrong.</summary>
    public bool HasPassed(long seconds, long since) => since > Now || Now - since >= seconds;

    /// <summary>The player whose address and password came with the call.</summary>
    public long? Proven { get; set; }

    /// <summary>A new password, as it is to be kept.</summary>
    public byte[]? SealedPassword { get; set; }

    public Identity Who => who ?? throw new GameError(EErrCode.OrvauthNoSid);
    public PlayerState Player => player ??= players.Get(Who.Player);

    /// <summary>The player, if the call came to need one.</summary>
    public PlayerState? Touched => player;

    /// <summary>Those <see cref="Dues"/> that failed when the call was tried before.</summary>
    public Due[] Unpayable { get; private init; } = [];

    /// <summary>The whole state goes into the answer, not only what changed.</summary>
    public bool SendsAll { get; set; }

    public int Ticket { get; } = request.ValueKind == JsonValueKind.Object && request.TryGetProperty("ticket", out var ticket) && ticket.TryGetInt32Safe(out int number) ? number : 0;

    /// <summary>The members that the request's path defines: those under "param", or the request's own.</summary>
    public JsonElement Param => request.ValueKind == JsonValueKind.Object && request.TryGetProperty("param", out var inside) ? inside : request;

    /// <summary>The parameters as a record.</summary>
    public T Read<T>()
    {
        try
        {
            return Param.Deserialize<T>(RecordText.Strict) ?? throw new GameError(EErrCode.IllegalParam);
        }
        catch (JsonException)
        {
            throw new GameError(EErrCode.IllegalParam);
        }
    }

    public string Text(string name) => Find(name) is { ValueKind: JsonValueKind.String } value ? TextOf(value) : throw new GameError(EErrCode.IllegalParam);

    /// <summary>A whole number. Some requests write theirs as texts.</summary>
    public long Number(string name) => Find(name) switch
    {
        { ValueKind: JsonValueKind.Number } value when value.TryGetInt64(out long number) => number,
        { ValueKind: JsonValueKind.String } value when long.TryParse(TextOf(value), CultureInfo.InvariantCulture, out long number) => number,
        _ => throw new GameError(EErrCode.IllegalParam),
    };

    public bool Has(string name) => Find(name) is not null;

    /// <summary>Ends the call unless a condition holds.</summary>
    public static void Check([DoesNotReturnIf(false)] bool holds, EErrCode otherwise)
    {
        if (!holds) throw new GameError(otherwise);
    }

    /// <summary>Ends the call while this feature is switched off. Clients that signed in earlier don't know that yet.</summary>
    public void CheckOpen(BlockedFeatures feature) => Check(!options.BlockedFeatures.Contains(feature.ToString()), EErrCode.ServerNotifyAndGoToHome);

    /// <summary>A record that must be there.</summary>
    public static T Need<T>(T? found, EErrCode otherwise) where T : class => found ?? throw new GameError(otherwise);

    private static string TextOf(JsonElement value)
    {
        try
        {
            return value.GetString()!;
        }
        catch (InvalidOperationException) // half a character
        {
            throw new GameError(EErrCode.IllegalParam);
        }
    }

    private JsonElement? Find(string name) =>
        Param.ValueKind == JsonValueKind.Object && Param.TryGetProperty(name, out var value) ? value : null;
}

internal static class JsonNumbers
{
    public static bool TryGetInt32Safe(this JsonElement value, out int number)
    {
        number = 0;
        return value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out number);
    }
}
