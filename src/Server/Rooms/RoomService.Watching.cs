using VIDA;
using static VIDA.Network;

namespace Server.Rooms;

// Those who only watch. They are in no room: a match is told to them as it goes on.
internal sealed partial class RoomService
{
    private long kept;

    /// <summary>Matches that have no room, since nobody's game leads them, by their names.</summary>
    public Dictionary<string, Exhibition> Exhibitions { get; } = [];

    /// <summary>How much is kept for watchers in all rooms together.</summary>
    private const long MostKept = 128 << 20;

    /// <param name="seat">Stands for the connection by which the player watches.</param>
    public MatchLog Watch(string name, long player, object seat)
    {
        var room = Find(name);
        var log = Exhibitions.GetValueOrDefault(name)?.Log ?? (room is { HasStarted: true, Members.Count: > 0 } ? room.Log : null);
        if (log is null or { IsOver: true }) throw new Calls.GameError(EErrCode.RoomNoRoom);
        if (room is { Data.audienceAllowed: false } || log.Watchers.Count >= MatchLog.MostWatchers && !log.Watchers.ContainsKey(player)) throw new Calls.GameError(EErrCode.NoWatching);
        log.Watchers[player] = seat;
        Count(room, log);
        return log;
    }

    public void StopWatching(string name, MatchLog log, long player, object seat)
    {
        if (log.Watchers.GetValueOrDefault(player) != seat) return;
        log.Watchers.Remove(player);
        Count(Find(name), log);
    }

    private void Count(Room? room, MatchLog log)
    {
        if (room is null) return;
        room.Properties[PhotonManager.RP_KEY_AUDIENCE] = log.Watchers.Count;
        Announce(room);
    }

    /// <summary>Keeps what a watcher's game needs to work the match out.</summary>
    private void Keep(Room room, RoomFrame frame)
    {
        if (room.Kind != PhotonRoomData.RoomType.Versus) return;
        int before = room.Log.Size;
        foreach (string key in new[] { PhotonManager.RP_KEY_ROOM_DATA, PhotonManager.RP_KEY_STARTING_PLAYER, PhotonManager.ECK_MESSAGE_BINARY })
            if (frame.Verb != RoomVerb.Raise || frame.Code == (int)PhotonManager.SendEventCode.Normal) room.Log.Add(key, frame.Properties?.Get<byte[]>(key));
        room.Log.IsOver |= (kept += room.Log.Size - before) > MostKept;
    }

    public sealed record Exhibition(string Name, string Lobby, RoomProperties Properties, MatchLog Log)
    {
        public RoomListing Listing => new(Name, 2, 2, true, false, Properties);
    }
}
