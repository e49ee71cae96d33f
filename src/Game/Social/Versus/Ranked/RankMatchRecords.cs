/*
 * Gives the server's answers on ranked matches their shape, as plain fields that the request nodes
 * copy into Hub, the player and the globals. Nullable parts may be missing, and the nodes that
 * read them put zeros or an empty list in their place; the other strings and objects start out
 * empty instead of null.
 */
namespace VIDA;

public partial class ReqRankMatchStatus
{
    public class Response
    {
        /// <summary>Below 1 between the seasons.</summary>
        public int schedule_id;
        /// <summary>
        /// Cast to RankingStatus, and looked at by the schedule check only while schedule_id is not
        /// above 0.
        /// </summary>
        public int ranking_status;
        public EnableTimeSchedule? enabletime;
    }

    /// <summary>The ground that is open now, until when, and when the next one opens.</summary>
    public class EnableTimeSchedule
    {
        /// <summary>
        /// A season is open while the server time is below expired; both times become 0 in Hub when
        /// the whole schedule is missing.
        /// </summary>
        public long expired, next;
        public string iname = "";
    }
}

public static class ReqRankMatchStart
{
    public class Response
    {
        public string app_id = "";
        public string? btl_ver;
        /// <summary>
        /// type is cast to RankMatchClass.
        /// </summary>
        public int schedule_id, rank, score, type, bp, wincnt, losecnt;
        public ReqRankMatchStatus.EnableTimeSchedule? enabletime;

        /// <summary>Whom the player has met today.</summary>
        public string[]? enemies;
        /// <summary>
        /// Only num is taken over, as 0 when this is null.
        /// </summary>
        public StreakWin? streakwin;
    }

    public class StreakWin
    {
        public int num, best;
    }
}

public static class ReqRankMatchMission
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

public static class ReqRankMatchRanking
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

public static class ReqRankMatchReward
{
    /// <summary>How a past season ended; rank 0 if there is nothing to tell.</summary>
    public class Response
    {
        public int schedule_id, score, rank, type;
        public RwardResponse reward = new();
    }

    public class RwardResponse
    {
        /// <summary>
        /// Names for two lookups of reward lists, one by rank and one by class.
        /// </summary>
        public string ranking = "", type = "";
    }
}

public static class ReqRankMatchHistory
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
