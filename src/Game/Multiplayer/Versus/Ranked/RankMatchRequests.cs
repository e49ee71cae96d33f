namespace VIDA;

public partial class ReqRankMatchStatus() : WebAPI("vs/rankmatch/status")
{
    public class Response
    {
        /// <summary>Below 1 between the seasons.</summary>
        public int schedule_id;
        public int ranking_status;
        public EnableTimeSchedule? enabletime;
    }

    /// <summary>The ground that is open now, until when, and when the next one opens.</summary>
    public class EnableTimeSchedule
    {
        public long expired, next;
        public string iname = "";
    }
}

public class ReqRankMatchStart() : WebAPI("vs/rankmatch/start")
{
    public class Response
    {
        public string app_id = "";
        public string? btl_ver;
        public int schedule_id, rank, score, type, bp, wincnt, losecnt;
        public ReqRankMatchStatus.EnableTimeSchedule? enabletime;

        /// <summary>Whom the player has met today.</summary>
        public string[]? enemies;
        public StreakWin? streakwin;
    }

    public class StreakWin
    {
        public int num, best;
    }
}

/// <summary>Answered like <see cref="ReqMPRoomJoin"/>.</summary>
public class ReqRankMatchMake() : WebAPI("vs/rankmatch/make");

/// <summary>Begins the match for which the room has gathered.</summary>
/// <param name="uid">The opponent; nobody stands for the crew that the machine plays.</param>
public class ReqRankMatch(string iname, int player, int seat, string? uid, Network.ResponseCallback response) : WebAPI("vs/rankmatch/req", response,
    ("iname", iname), ("token", GlobalVars.SelectedMultiPlayRoomName), ("plid", player), ("seat", seat), ("uid", IfAny(uid)),
    ("npc_id", string.IsNullOrEmpty(uid) ? Math.Max(GlobalVars.VersusCpu.Get()?.RankMatchNpcId ?? 1, 1) : null));

public class ReqRankMatchMission() : WebAPI("vs/rankmatch/mission")
{
    public class Response
    {
        public MissionProgress[]? missionprogs;
    }

    public class MissionProgress
    {
        public string iname = "", rewarded_at = "";
        public int prog;
    }
}

/// <summary>Collects what a mission brings.</summary>
public class ReqRankMatchMissionExec(string iname) : WebAPI("vs/rankmatch/mission/exec", ("iname", iname));

public class ReqRankMatchRanking() : WebAPI("vs/rankmatch/ranking")
{
    public class Response
    {
        public ResponceRanking[]? rankings;
    }

    public class ResponceRanking
    {
        public int type, score, rank;
        public Json_Friend? enemy;
    }
}

public class ReqRankMatchReward() : WebAPI("vs/rankmatch/reward")
{
    /// <summary>How a past season ended; rank 0 if there is nothing to tell.</summary>
    public class Response
    {
        public int schedule_id, score, rank, type;
        public RwardResponse reward = new();
    }

    public class RwardResponse
    {
        public string ranking = "", type = "";
    }
}

public class ReqRankMatchHistory() : WebAPI("vs/rankmatch/history")
{
    public class Response
    {
        public ResponceHistory histories = new();
    }

    public class ResponceHistory
    {
        public ResponceHistoryList[]? list;
    }

    public class ResponceHistoryList
    {
        public int enemyscore, value, type;
        public long time_end;
        public ResponceHistoryResult result = new();
        public Json_Friend? enemy;
    }

    public class ResponceHistoryResult
    {
        public string result = "";
    }
}
