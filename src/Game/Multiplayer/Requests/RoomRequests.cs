using static VIDA.Network;

namespace VIDA;

/// <summary>Whether the player's game is fit to play with others.</summary>
public class ReqMPVersion() : WebAPI("btl/multi/check");

/// <summary>The open rooms: all, those for a quest or that of one player.</summary>
public class ReqMPRoom(string? fuid, string? iname) : WebAPI("btl/room", ("fuid", IfAny(fuid)), ("iname", IfAny(iname)))
{
    public class Response
    {
        public MultiPlayAPIRoom[]? rooms;
    }
}

/// <summary>The open rooms for quests that are played in one place only.</summary>
public class ReqMultiAreaRoom(string[] iname) : WebAPI("btl/room/areaquest", ("iname", iname.Length > 0 ? iname : null), ("location", ReqMultiAreaRoomMake.Here));

public class ReqMPRoomMake(MultiPlayAPIRoom terms, bool isPrivate) : WebAPI("btl/room/make", Terms(terms, isPrivate))
{
    internal static (string Name, object? Value)[] Terms(MultiPlayAPIRoom terms, bool isPrivate, object? location = null) =>
    [
        ("iname", terms.quest.iname), ("comment", terms.comment), ("pwd", terms.pwd_hash), ("private", isPrivate), ("btl_speed", terms.btl_speed), ("req_at", GetServerTime()),
        ("limit", terms.limit), ("unitlv", terms.unitlv), ("clear", terms.clear), ("location", location), ("enable_auto", terms.enable_auto),
    ];
}

public class ReqMultiAreaRoomMake(MultiPlayAPIRoom terms, bool isPrivate) : WebAPI("btl/room/areaquest/make", ReqMPRoomMake.Terms(terms, isPrivate, Here))
{
    internal static object Here => new { lat = GlobalVars.Location.X, lng = GlobalVars.Location.Y };
}

public class ReqMPRoomJoin(int roomid, bool isLocked) : WebAPI("btl/room/join", ("roomid", roomid), ("pwd", isLocked ? MultiPlayAPIRoom.LOCKED : "0"))
{
    /// <summary>Where the room is at the room service. Making one is answered alike.</summary>
    public class Response
    {
        public int roomid;
        public string app_id = "", token = "";
        public string? btl_ver;
        public MultiPlayAPIRoom.Quest quest = new();
    }
}

public class ReqMPRoomUpdate(int roomid, string? comment, string? pwd, int btl_speed, int enable_auto)
    : WebAPI("btl/room/update", ("roomid", roomid), ("comment", comment), ("pwd", pwd), ("btl_speed", btl_speed), ("enable_auto", enable_auto));

/// <param name="replaced">Who helps on that seat already, and is not to be offered again.</param>
public partial class ReqMultiSupportList(int roomid, bool is_update, string? replaced) : WebAPI("btl/multi/supportlist", ("roomid", roomid), ("is_update", is_update),
    ("helps", string.IsNullOrEmpty(replaced) ? [] : new RequestParamHelp[] { new() { fuid = replaced } }))
{
    public class RequestParamHelp
    {
        public string fuid = "";
    }
}

public partial class ReqMultiSupportSet(int roomid, IEnumerable<string> support_uids) : WebAPI("btl/multi/support/set", ("roomid", roomid), ("support_uids", support_uids));

public class ReqMultiPlayResume(long btlid, ResponseCallback response) : WebAPI("btl/multi/resume", response, ("btlid", btlid))
{
    public class Response : ReqMPRoomJoin.Response
    {
        public Json_BtlInfo_Multi? btlinfo;
    }
}
