using static VIDA.PhotonManager;

namespace Server.Rooms;

/// <summary>
/// A place where players meet. A request makes it and says who may come; it opens when its owner's game creates it over the room
/// service, and goes when the last one leaves. Rooms live in memory only.
/// </summary>
internal sealed partial class Room
{
    public required int Id { get; init; }
    public required string Token { get; init; }
    public required long Owner { get; init; }
    public required PhotonRoomData.RoomType Kind { get; init; }
    public required long MadeAt { get; init; }
    public int MaxPlayers { get; set; }

    /// <summary>Until then it waits for its owner to come back, though nobody is in it.</summary>
    public long KeptUntil { get; set; }

    /// <summary>Those whom a request has let in.</summary>
    public HashSet<long> Admitted { get; } = [];

    /// <summary>Those whom chance doesn't bring here, since its owner has met them today.</summary>
    public HashSet<long> Met { get; } = [];

    /// <summary>It was opened for those who follow its host's link.</summary>
    public bool IsPrivate { get; set; }

    /// <summary>Anybody in its lobby may come, without asking first.</summary>
    public bool IsPublic { get; set; }

    /// <summary>A room in the crews' tower takes whoever looks for company, unless it is locked.</summary>
    public bool TakesStrangers => Kind == PhotonRoomData.RoomType.Tower && !MultiPlayAPIRoom.IsLocked(Terms.pwd_hash) && !IsInherited;

    /// <summary>Its host has left it to somebody who is still at the last battle's result. Whoever came in now would get the first seat, and with it the room.</summary>
    public bool IsInherited => Host is { Seat: > 1 };

    public string? Lobby { get; set; }
    public bool IsOpen { get; set; } = true;
    public bool IsVisible { get; set; } = true;
    public RoomProperties Properties { get; } = [];
    public string[] Listed { get; set; } = [];
    public List<Guest> Members { get; } = [];

    /// <summary>Everybody who ever entered, by number less one.</summary>
    public List<long> Entrants { get; } = [];

    /// <summary>What watchers are told.</summary>
    public MatchLog Log { get; } = new();

    public PhotonRoomData? Data => Properties.Record<PhotonRoomData>(RP_KEY_ROOM_DATA);
    public bool HasStarted => Properties.Get<bool>(RP_KEY_START_ROOM);
    public int Taken => Members.Count + (Data?.supports?.Length ?? 0);

    /// <summary>Has the lowest seat. When they leave, the next one is host.</summary>
    public Guest? Host => Members.MinBy(static member => (member.Seat < 1, member.Seat, member.Number));

    public Guest? MemberOf(long player) => Members.Find(member => member.Player == player);

    public RoomListing Listing => new(Token, Members.Count, MaxPlayers, IsOpen, Members.Count == 0 || !IsVisible,
        new RoomProperties().Take(Properties.Where(pair => Listed.Contains(pair.Key))));

    public void Tell(RoomFrame frame, Guest? except = null)
    {
        byte[] bytes = frame.ToBytes();
        foreach (var member in Members.Where(member => member != except)) member.SendPacked(bytes);
    }
}

/// <summary>A player's connection.</summary>
internal sealed class Guest(long player, Action<byte[]> send, Action close)
{
    public long Player => player;
    public string? Lobby { get; set; }
    public Room? Room { get; set; }
    public int Number { get; set; }
    public RoomProperties Properties { get; set; } = [];

    /// <summary>What the player says of themselves.</summary>
    public PhotonPlayerData? Data { get; set; }
    public int Seat => Data?.seat ?? 0;
    public RoomMember AsMember => new(Number, Properties);

    public void Send(RoomFrame frame) => send(frame.ToBytes());

    /// <summary>The same frame for many is packed once.</summary>
    public void SendPacked(byte[] frame) => send(frame);

    public void Close() => close();
}
