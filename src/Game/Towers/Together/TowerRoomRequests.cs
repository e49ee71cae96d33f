/*
 * Defines the requests of the common tower, each handing its path and named values to the WebAPI
 * constructor. Those without a callback parameter are passed to Ask by the request nodes; the
 * resume and battle requests take a ResponseCallback from their caller. The names in quotes are
 * the keys sent to the server, so they must not change along with the C# parameters.
 */
using System.Globalization;
using static VIDA.Network;

namespace VIDA;

/// <summary>
/// The server time is read when the object is built, so build it just before sending.
/// </summary>
public class ReqMultiTwRoomMake(string? iname, string comment, string? pwd, int floor, int speed) : WebAPI("btl/multi/tower/make",
    ("iname", iname), ("comment", comment), ("pwd", pwd), ("req_at", GetServerTime()), ("floor", floor), ("btl_speed", speed));

/// <summary>The answer says on which floor the room is.</summary>
public class ReqMultiTwRoomJoin(int roomid, bool isLocked, bool isInvited)
    : WebAPI("btl/multi/tower/join", ("roomid", roomid), ("pwd", isLocked ? MultiPlayAPIRoom.LOCKED : "0"), ("floor", 0), ("inv", isInvited));

/// <summary>
/// Its answer is read as ReqMPRoom.Response, so it needs no type of its own.
/// </summary>
public class ReqMultiTwRoom(string? iname) : WebAPI("btl/multi/tower/room", ("iname", iname));

public class ReqMultiTwRoomUpdate(int roomid, string? comment, string? pwd, string? iname, int floor)
    : WebAPI("btl/multi/tower/update", ("roomid", roomid), ("iname", iname), ("floor", floor), ("comment", comment), ("pwd", pwd));

public partial class ReqMultiTwStatus(string? tower) : WebAPI("btl/multi/tower/status", ("tower_id", tower ?? ""));

public class ReqMultiTwSkip(string? tower, int floor) : WebAPI("btl/multi/tower/skip", ("tower_id", tower), ("floor", floor))
{
    public class Response
    {
        public ReqMultiTwStatus.FloorParam[]? floors;
        /// <summary>
        /// May be null; the skip node then updates the floors alone.
        /// </summary>
        public Json_PlayerDataAll? player;
    }
}

/// <summary>Answered like <see cref="ReqMultiPlayResume"/>.</summary>
public class ReqMultiTwResume(long btlid, ResponseCallback response) : WebAPI("btl/multi/tower/resume", response, ("btlid", btlid));

/// <summary>Begins a floor's battle together with those who play on the other seats.</summary>
public class ReqBtlMultiTwReq(string iname, int party, int player, int seat, IEnumerable<string> uids, ResponseCallback response) : WebAPI("btl/multi/tower/req", response,
    ("iname", iname), ("partyid", party), ("token", GlobalVars.SelectedMultiPlayRoomName), ("plid", player.ToString(CultureInfo.InvariantCulture)),
    ("seat", seat.ToString(CultureInfo.InvariantCulture)), ("uids", uids));
