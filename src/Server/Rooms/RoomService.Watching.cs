using VIDA;
using static VIDA.Network;

namespace Server.Rooms;

// Those who only watch. They are in no room: a match is told to them as it goes on.
internal sealed partial class RoomService
{
    /// <summary>Matches that have no room, since nobody's game leads them, by their names.</summary>
    public Dictionary<string, Exhibition> Exhibitions { get; } = [];

    public MatchLog Watch(string name)
    {
        var room = Find(name);
        var log = Exhibitions.GetValueOrDefault(name)?.Log ?? (room is { HasStarted: true, Members.Count: > 0 } ? room.Log : null);
        if (log is null or { IsOver: true }) throw new Calls.GameError(EErrCode.RoomNoRoom);
        if (room is { Data.audienceAllowed: false } || log.Watchers >= MatchLog.MostWatchers) throw new Calls.GameError(EErrCode.NoWatching);
        Count(room, log, 1);
        return log;
    }

    public void StopWatching(string name, MatchLog log) => Count(Find(name), log, -1);

    private void Count(Room? room, MatchLog log, int more)
    {
        log.Watchers += more;
        if (room is null) return;
        room.Properties[PhotonManager.RP_KEY_AUDIENCE] = log.Watchers;
        Announce(room);
    }

    /// <summary>Keeps what a watcher's game needs to work the match out.</summary>
    private static void Keep(Room room, RoomFrame frame)
    {
        if (room.Kind != PhotonRoomData.RoomType.Versus) return;
        foreach (string key in new[] { PhotonManager.RP_KEY_ROOM_DATA, PhotonManager.RP_KEY_STARTING_PLAYER, PhotonManager.ECK_MESSAGE_BINARY })
            if (frame.Verb != RoomVerb.Raise || frame.Code == (int)PhotonManager.SendEventCode.Normal) room.Log.Add(key, frame.Properties?.Get<byte[]>(key));
    }

    public sealed record Exhibition(string Name, string Lobby, RoomProperties Properties, MatchLog Log)
    {
        public RoomListing Listing => new(Name, 2, 2, true, false, Properties);
    }
}
