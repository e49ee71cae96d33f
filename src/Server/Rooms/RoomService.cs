using System.Security.Cryptography;
using static VIDA.RoomVerb;

namespace Server.Rooms;

/// <summary>
/// Lobbies and rooms. It passes on what members send, in one order for all and under the sender's true number, and knows nothing of
/// battles. Whoever touches it holds <see cref="Gate"/>.
/// </summary>
internal sealed partial class RoomService
{
    public const string Application = "tessaril";
    public const int MostGuests = 2000;

    /// <summary>Seconds that a room waits for its owner.</summary>
    private const int Reserved = 300;

    /// <summary>How far two players may be apart who are put together for a ranked match.</summary>
    private const int NearInPoints = 200;

    private readonly List<Guest> guests = [];
    private readonly Dictionary<string, Room> rooms = [];
    private readonly Dictionary<long, HashSet<long>> shunned = [];

    public Lock Gate { get; } = new();

    /// <summary>Each player's last battle in a room, as long as this server has run.</summary>
    public Dictionary<long, long> Battles { get; } = [];

    public bool IsCrowded => guests.Count >= MostGuests;
    public IEnumerable<Room> Opened => rooms.Values.Where(static room => room.Members.Count > 0);

    /// <summary>Takes down whom a player has blocked. Neither side is put together with the other.</summary>
    public void Shun(long player, IEnumerable<long> others) => shunned[player] = [.. others];

    public Room? Find(string? token) => rooms.GetValueOrDefault(token ?? "");

    public Room? Find(long id) => rooms.Values.FirstOrDefault(room => room.Id == id);

    /// <param name="suffix">Ends the room's name.</param>
    public Room Reserve(long owner, PhotonRoomData.RoomType kind, int players, long now, string suffix = "")
    {
        int id;
        do id = RandomNumberGenerator.GetInt32(1, PhotonRoomData.ROOMID_VALIDATE_MAX + 1);
        while (Find(id) is not null); // nor is it that of a room which goes now: whoever fought there would take this one for theirs
        foreach (var unused in rooms.Values.Where(room => room.Members.Count == 0 && (room.Owner == owner || Math.Max(room.MadeAt + Reserved, room.KeptUntil) < now)).ToArray())
            rooms.Remove(unused.Token);
        string token = RandomNumberGenerator.GetHexString(32, true) + suffix;
        return rooms[token] = new Room { Id = id, Token = token, Owner = owner, Kind = kind, MaxPlayers = players, MadeAt = now, Admitted = { owner } };
    }

    /// <summary>A player is here once: a game that comes back takes the place of its dead connection.</summary>
    public void Arrive(Guest guest)
    {
        if (guests.Find(other => other.Player == guest.Player) is { } before) Depart(before);
        guests.Add(guest);
        guest.Send(new(Welcome));
    }

    public void Depart(Guest guest)
    {
        if (!guests.Remove(guest)) return;
        LeaveRoom(guest);
        guest.Close();
    }

    public void Hear(Guest guest, RoomFrame frame)
    {
        if (!guests.Contains(guest)) return;
        if (guest.Room is { } room)
        {
            HearInside(guest, room, frame);
            return;
        }
        if (frame.Verb == JoinLobby)
        {
            guest.Lobby = frame.Name;
            guest.Send(new(JoinLobby));
            guest.Send(new(Listing) { Rooms = [.. Opened.Where(one => one.Lobby == guest.Lobby && one.IsVisible).Select(static one => one.Listing), .. Exhibitions.Values.Where(one => one.Lobby == guest.Lobby).Select(static one => one.Listing)] });
        }
        else if (frame.Verb is Create or Join or JoinAny && Enter(guest, frame) is { } refusal)
        {
            guest.Send(new(Refused) { Asked = frame.Verb, Code = (int)refusal });
        }
    }

    private RoomRefusal? Enter(Guest guest, RoomFrame frame)
    {
        // Two who look for a stranger at the same moment would each wait in a room of their own. For a ranked match they must be near in points.
        if (frame.Verb == Create && Find(frame.Name) is { IsPublic: true } && frame.Properties?.Get<string>(PhotonManager.RP_KEY_MATCH_KEY) is { } key)
        {
            var seeking = frame with { Verb = JoinAny, Properties = new() { [PhotonManager.RP_KEY_MATCH_KEY] = key, [PhotonManager.RP_KEY_START_ROOM] = false } };
            int apart = Match(guest, seeking)?.Properties.Get<int>(PhotonManager.RP_KEY_RANKMATCH_SCORE) - frame.Properties.Get<int>(PhotonManager.RP_KEY_RANKMATCH_SCORE) ?? int.MaxValue;
            if (Math.Abs((long)apart) <= NearInPoints) frame = seeking;
        }
        var room = frame.Verb == JoinAny ? Match(guest, frame) : Find(frame.Name);
        if (room is null) return frame.Verb == JoinAny ? RoomRefusal.NoMatch : RoomRefusal.NoSuchRoom;
        bool opens = frame.Verb == Create;
        if (opens != (room.Members.Count == 0)) return opens ? RoomRefusal.NameTaken : RoomRefusal.NoSuchRoom;
        if (guest.Lobby is null || (opens ? room.Owner != guest.Player : !MayEnter(guest, room))) return RoomRefusal.NotAllowed;
        if (!opens && IsShunned(guest, room)) return RoomRefusal.Full;
        if (!room.IsOpen || room.HasStarted && !room.Entrants.Contains(guest.Player)) return RoomRefusal.Closed;
        if (room.Members.Count >= room.MaxPlayers || !room.HasStarted && room.Taken >= room.MaxPlayers) return RoomRefusal.Full;
        if (opens && !(IsModest(frame.Properties ?? []) && IsReadable(frame.Properties)) || !TakeOwn(guest, room, [], frame.Own)) return RoomRefusal.NotAllowed;

        if (opens)
        {
            (room.Lobby, room.Listed) = (guest.Lobby, frame.Listed ?? []);
            room.IsVisible = frame.Visible != false || room.Kind == PhotonRoomData.RoomType.Versus; // matches are kept here from the start
            room.Properties.Take(frame.Properties);
            Keep(room, frame);
        }
        room.Admitted.Add(guest.Player);
        room.Entrants.Add(guest.Player);
        (guest.Room, guest.Number, guest.Lobby) = (room, room.Entrants.Count, null);
        room.Tell(new(Entered) { Members = [guest.AsMember] });
        room.Members.Add(guest);
        guest.Send(new(Joined)
        {
            Name = room.Token, Number = guest.Number, MaxPlayers = room.MaxPlayers, Open = room.IsOpen, Properties = room.Properties,
            Members = [.. room.Members.Select(static member => member.AsMember)],
        });
        Announce(room);
        return null;
    }

    private static bool MayEnter(Guest guest, Room room) => room.Admitted.Contains(guest.Player) || room.Lobby == guest.Lobby &&
        (room.IsPublic || room.TakesStrangers && !room.Entrants.Contains(guest.Player)); // who was shown out doesn't come back by chance

    // Whoever was let in by a request, or was there before, has been looked at already.
    private bool IsShunned(Guest guest, Room room) => !room.Admitted.Contains(guest.Player) && (room.Met.Contains(guest.Player) || room.Members.Exists(member =>
        shunned.GetValueOrDefault(guest.Player)?.Contains(member.Player) == true || shunned.GetValueOrDefault(member.Player)?.Contains(guest.Player) == true));

    private Room? Match(Guest guest, RoomFrame frame) => Opened
        .Where(room => room.Lobby == guest.Lobby && room.IsOpen && MayEnter(guest, room) && !IsShunned(guest, room) && room.Properties.Has(frame.Properties ?? []))
        .Where(room => room.Taken < room.MaxPlayers || frame.Properties?.ContainsKey(PhotonManager.RP_KEY_TOKEN) == true)
        .MinBy(static room => room.MadeAt);

    private void LeaveRoom(Guest guest)
    {
        if (guest.Room is not { } room) return;
        guest.Room = null;
        room.Members.Remove(guest);
        room.Tell(new(Gone) { Number = guest.Number });
        if (room.Members.Count == 0 && (room.KeptUntil == 0 || room.HasStarted))
        {
            rooms.Remove(room.Token);
            room.Log.IsOver = true;
            kept -= room.Log.Size;
        }
        Announce(room);
    }

    private void Announce(Room room)
    {
        if (room.Lobby is null || !guests.Exists(guest => guest.Lobby == room.Lobby)) return;
        byte[] listing = new RoomFrame(Listing) { Rooms = [room.Listing] }.ToBytes();
        foreach (var guest in guests.Where(guest => guest.Lobby == room.Lobby)) guest.SendPacked(listing);
    }
}
