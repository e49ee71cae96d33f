using System.Text.Json;
using System.Text.Json.Serialization;

namespace VIDA;

/// <summary>What a frame asks or tells. Changes come back to their sender too, so that all members see them in one order.</summary>
public enum RoomVerb
{
    None,
    JoinLobby,
    Create,
    Join,
    JoinAny,
    Leave,
    Kick,
    ChangeRoom,
    ChangeMember,
    Raise,

    // Only the service says these.
    Welcome,
    Listing,
    Joined,
    Refused,
    Entered,
    Gone,
}

/// <summary>Why the service lets somebody not in.</summary>
public enum RoomRefusal : short
{
    NotAllowed = -3,
    NoSuchRoom = 32758,
    NoMatch = 32760,
    Closed = 32764,
    Full = 32765,
    NameTaken = 32766,
}

/// <summary>One message between a game and the room service. Each verb fills the members that it needs.</summary>
public sealed record RoomFrame(RoomVerb Verb)
{
    /// <summary>Where the game server takes these connections.</summary>
    public const string Path = "rooms";
    public const int MostBytes = 1 << 20;

    private static readonly JsonSerializerOptions Format = new() { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault };

    /// <summary>Of a lobby or a room.</summary>
    public string? Name { get; init; }

    /// <summary>Of a member: the sender of an event, or whom the frame is about.</summary>
    public int Number { get; init; }
    public int Code { get; init; }
    public int MaxPlayers { get; init; }
    public bool? Open { get; init; }
    public bool? Visible { get; init; }

    /// <summary>Of the room, or an event's content.</summary>
    public RoomProperties? Properties { get; init; }
    public RoomProperties? Own { get; init; }
    public string[]? Listed { get; init; }
    public RoomListing[]? Rooms { get; init; }
    public RoomMember[]? Members { get; init; }
    public RoomVerb Asked { get; init; }

    /// <summary>None for bytes that are no frame.</summary>
    public static RoomFrame? Read(ReadOnlySpan<byte> bytes)
    {
        try
        {
            return JsonSerializer.Deserialize<RoomFrame>(bytes, Format);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException or KeyNotFoundException)
        {
            return null;
        }
    }

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(this, Format);
}

/// <summary>A room as a lobby shows it.</summary>
public sealed record RoomListing(string Name, int Players, int MaxPlayers, bool Open, bool Removed, RoomProperties Properties);

/// <param name="Number">Counts from 1 in the order of entering; no number is given twice in a room.</param>
public sealed record RoomMember(int Number, RoomProperties Properties);
