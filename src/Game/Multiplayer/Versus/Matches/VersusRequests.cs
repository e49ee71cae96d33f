using static VIDA.GlobalVars;
using static VIDA.Network;

namespace VIDA;

public class ReqVersusStatus() : WebAPI("vs/status")
{
    public class Response
    {
        public int floor, key, wincnt, is_season_gift, is_give_season_gift;
        public long end_at;
        public string vstower_id = "", tower_iname = "", last_enemyuid = "";

        /// <summary>The highest floor of the season. What waits on arrival there and below has been given.</summary>
        public int top;

        /// <summary>Wins that still bring coins today.</summary>
        public int daycnt;
        public StreakStatus[]? streakwins;
        public int is_firstwin;
        public EnableTimeSchedule? enabletime;
        public Draft4thAnniversaryFormData? event_form;
    }

    public class Draft4thAnniversaryFormData
    {
        public int enable, is_defeat, remain, win;
        public string url = "", begin_at = "", end_at = "";
    }

    public class StreakStatus
    {
        public int schedule_id, num, best;
    }

    public class EnableTimeSchedule
    {
        public long expired, next;
        public int draft_type;
        public long schedule_id, draft_id;
        public string iname = "";
    }
}

public class ReqVersusLobby() : WebAPI("vs/lobby")
{
    public class Response
    {
        public int rankmatch_schedule_id, rankmatch_ranking_status;
        public ReqRankMatchStatus.EnableTimeSchedule? rankmatch_enabletime;
        public int draft_schedule_id, draft_type;
    }
}

public class ReqVersusStart() : WebAPI("vs/start")
{
    public class Response
    {
        public string app_id = "";
        public string? btl_ver;
        public JSON_VersusMap maps = new();
    }

    public class JSON_VersusMap
    {
        public string free = "", friend = "";
    }
}

/// <summary>Whether matches are open.</summary>
public class ReqVersusFreematchStatus() : WebAPI("vs/freematch/status");

/// <summary>Answered like <see cref="ReqMPRoomJoin"/>.</summary>
public class ReqVersusMake(VERSUS_TYPE type, string comment, string? iname)
    : WebAPI(ReqVersus.PathOf(type, "make"), ("comment", comment), ("iname", iname), ("Line", 0), ("is_draft", IsVersusDraftMode));

/// <summary>Has a room for a friend wait for its host, whose connection may break while the invitation is on its way.</summary>
public class ReqVersusLine(string? token) : WebAPI("vs/friendmatch/line/recruitment", ("token", token));

/// <summary>Asks whether that room can be opened once more.</summary>
public class ReqVersusLineMake(string? token) : WebAPI("vs/friendmatch/line/make", ("token", token), ("is_draft", IsVersusDraftMode));

public class ReqVersusRoomJoin(int roomid) : WebAPI("vs/friendmatch/join", ("roomid", roomid));

public class ReqVersusRoomUpdate(int roomid, string? comment, string? quest)
    : WebAPI("vs/friendmatch/update", ("roomid", roomid), ("comment", comment ?? ""), ("quest", quest));

public class ReqVersusResume(long btlid, ResponseCallback response) : WebAPI("vs/resume", response, ("btlid", btlid))
{
    public class Response : ReqMultiPlayResume.Response
    {
        /// <summary>The kind of match, in small letters.</summary>
        public string type = "";
    }
}

/// <summary>Begins the match for which the room has gathered; in the tower of matches, also one against the machine.</summary>
public class ReqVersus(string iname, VERSUS_TYPE type, int? deck, ResponseCallback response) : WebAPI(PathOf(type, "req"), response,
    ("iname", iname), ("token", SelectedMultiPlayRoomName), ("deck_id", deck), ("draft_id", IsVersusDraftMode ? VersusDraftList.DraftID : null))
{
    internal static string PathOf(VERSUS_TYPE type, string what) => $"vs/{type.ToString().ToLowerInvariant()}match/{what}";
}

/// <summary>Asks for opponents that the machine plays. The server knows the party's strength itself.</summary>
public class ReqVersusCpuList(string? iname) : WebAPI("vs/com", ("iname", iname));

public class ReqVersusCpu(string iname, int deck, ResponseCallback response)
    : WebAPI("vs/com/req", response, ("iname", iname), ("deck_id", deck), ("draft_id", IsVersusDraftMode ? VersusDraftList.DraftID : null));
