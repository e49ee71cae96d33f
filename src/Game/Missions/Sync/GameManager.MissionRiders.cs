/*
 * Lets mission progress travel inside another request. ServerSyncTrophyExecStart collects the
 * states and writes them as text; then either ServerSyncTrophyExecEnd takes the answer or
 * ServerSyncTrophyExecUndo makes the states dirty again. The start flag pairs these calls, and the
 * update lock holds back the regular reports in between. Missions that the server judges are asked
 * for in a second request, whose callback gives back a lock of its own.
 */
using Jx;

namespace VIDA;

// Progress that rides along with another request, such as the end of a battle.
public partial class GameManager
{
    /// <summary>
    /// True from a start until its end or undo. It keeps a second start from replacing the lists
    /// and an end without a start from unlocking.
    /// </summary>
    private bool is_start_server_sync_trophy_exec;
    private List<TrophyState>? mServerSyncTrophyList;
    private List<TrophyState>? mServerSyncChallengeList;
    private List<TrophyState>? mServerSyncTrophyAward;

    // Missions that the server judges. They are asked for after the request.
    private List<TrophyState>? mServerSyncTrophyListNew;
    /// <summary>
    /// These outlive ServerSyncTrophyExecEnd, because the answer to the second request still needs
    /// them.
    /// </summary>
    private List<TrophyState>? mServerSyncChallengeListNew;
    private List<TrophyState>? mServerSyncTrophyAwardNew;

    private IEnumerable<TrophyState> Riders =>
        new[] { mServerSyncTrophyList, mServerSyncChallengeList, mServerSyncTrophyAward, mServerSyncTrophyListNew, mServerSyncChallengeListNew, mServerSyncTrophyAwardNew }
            .SelectMany(static list => list ?? []);

    /// <summary>A request that found nothing to take along doesn't tell that it would have.</summary>
    public bool HasRiders => Riders.Any();

    /// <summary>Two members for a request that is about to be built, each empty when there is nothing to say. The answer goes to <see cref="ServerSyncTrophyExecEnd"/>.</summary>
    public void ServerSyncTrophyExecStart(out string trophy_progs, out string bingo_progs)
    {
        (trophy_progs, bingo_progs) = ("", "");
        // The second caller gets two empty texts, and the lists of the first stay as they are.
        if (is_start_server_sync_trophy_exec)
        {
            DebugUtility.Log("ServerSyncTrophyExecBegin が連続で呼ばれています。");
            return;
        }
        is_start_server_sync_trophy_exec = true;
        // Taken before the states are collected, so that UpdateTrophy doesn't report the same ones
        // alongside.
        update_trophy_lock.Lock();
        // The flags split the work: the first call takes missions that the client counts, the
        // second those that the server judges.
        CreateUpdateTrophyList(out mServerSyncTrophyList, out mServerSyncChallengeList, out mServerSyncTrophyAward, true, false);
        CreateUpdateTrophyList(out mServerSyncTrophyListNew, out mServerSyncChallengeListNew, out mServerSyncTrophyAwardNew, false, true);

        List<TrophyState> trophies = [.. mServerSyncTrophyList, .. mServerSyncTrophyAward, .. mServerSyncTrophyListNew, .. mServerSyncTrophyAwardNew];
        if (trophies.Count > 0)
        {
            // The four lists go between one begin and one end, so they form a single member. The
            // flag is true for awards, as in their own report.
            var writer = new ReqUpdateTrophy();
            writer.BeginTrophyReqString();
            writer.AddTrophyReqString(mServerSyncTrophyList, false);
            writer.AddTrophyReqString(mServerSyncTrophyAward, true);
            writer.AddTrophyReqString(mServerSyncTrophyListNew, false);
            writer.AddTrophyReqString(mServerSyncTrophyAwardNew, true);
            writer.EndTrophyReqString();
            trophy_progs = writer.GetTrophyReqString();
        }
        List<TrophyState> challenges = [.. mServerSyncChallengeList, .. mServerSyncChallengeListNew];
        if (challenges.Count > 0)
        {
            var writer = new ReqUpdateBingo();
            writer.BeginBingoReqString();
            writer.AddBingoReqString(challenges, false);
            writer.EndBingoReqString();
            bingo_progs = writer.GetBingoReqString();
        }
        // The marks go before the answer is known; if the request is refused,
        // ServerSyncTrophyExecUndo sets IsDirty again from the lists.
        MarkReported([.. trophies, .. challenges]);
    }

    public void ServerSyncTrophyExecEnd(WWWResult www)
    {
        if (!is_start_server_sync_trophy_exec)
        {
            DebugUtility.Log("ServerSyncTrophyExecBegin が呼ばれていません。");
            return;
        }
        is_start_server_sync_trophy_exec = false;
        if (mServerSyncTrophyList is not { } trophies || mServerSyncChallengeList is not { } challenges || mServerSyncTrophyAward is not { } awards) return;
        update_trophy_interval.SetSyncInterval();
        List<TrophyState> all = [.. trophies, .. challenges, .. awards];
        // The copy now holds what rode along. When it is loaded later, entries that the server
        // already has are dropped by the comparison.
        SaveUpdateTrophyList(all);
        MarkReported(all);
        TellCompleted(trophies, challenges, awards);
        // Rewards are read only when awards rode along. A fault in them is logged, so the steps
        // below still run and the lock is given back.
        if (awards.Count > 0 && !string.IsNullOrEmpty(www.text)) Logged(() => TakeAwards(www.text));

        if (mServerSyncTrophyListNew != null && mServerSyncChallengeListNew != null && mServerSyncTrophyAwardNew != null)
        {
            List<TrophyState> judged = [.. mServerSyncTrophyListNew, .. mServerSyncChallengeListNew, .. mServerSyncTrophyAwardNew];
            Network.RequestAPI(new ReqNewTrophyProgress(OnReceiveNewTrophyProgressCallback, judged.ConvertAll(static state => state.iname)) { IsQuiet = true });
            // Belongs to the Unlock in OnReceiveNewTrophyProgressCallback, while the one at the
            // end of this method answers the Lock of the start. Both are needed, or regular
            // reports could begin before the server's verdict is in.
            update_trophy_lock.Lock();
        }
        RequestUpdateBadges(BadgeTypes.DailyMission);
        mServerSyncTrophyList = mServerSyncChallengeList = mServerSyncTrophyAward = null;
        update_trophy_lock.Unlock();
    }

    /// <summary>The request was refused: what rode along goes with the next report.</summary>
    public void ServerSyncTrophyExecUndo()
    {
        if (!is_start_server_sync_trophy_exec) return;
        // Has to come before ForgetRiders, since Riders reads the lists that it clears.
        foreach (var state in Riders) state.IsDirty = true;
        ForgetRiders();
        update_trophy_lock.Unlock();
    }

    /// <summary>
    /// Whoever gives a request up and goes to the title leaves its riders behind. After the login the server's count holds, and the next request
    /// takes what is new.
    /// </summary>
    private void ForgetRiders()
    {
        // The lock isn't touched here; giving it back is up to the caller.
        is_start_server_sync_trophy_exec = false;
        mServerSyncTrophyList = mServerSyncChallengeList = mServerSyncTrophyAward = null;
        mServerSyncTrophyListNew = mServerSyncChallengeListNew = mServerSyncTrophyAwardNew = null;
    }

    public void OnReceiveNewTrophyProgressCallback(WWWResult www)
    {
        // The lists are dropped and the lock is given back after a refusal as well as after
        // success, or the regular reports would stay blocked.
        if (Answer.Take<JSON_NewTrophyResponse>(www, TakeJudged, refused: _ => End()) is not null) End();

        void End()
        {
            mServerSyncTrophyListNew = mServerSyncChallengeListNew = mServerSyncTrophyAwardNew = null;
            update_trophy_lock.Unlock();
        }
    }

    private void TakeJudged(JSON_NewTrophyResponse body)
    {
        if (body.trophies is not { } judged) throw new MissingBodyException(typeof(JSON_NewTrophyProgress));
        // Progress is entered first, because the notices below go by whether each state is
        // completed. If no mission could be marked as ended, there are no notices and the badges
        // stay as they are.
        mPlayer.Deserialize(judged.progress, false);
        if (!mPlayer.MarkTrophiesEnded(judged.claimed)) return;
        TellCompleted(mServerSyncTrophyListNew, mServerSyncChallengeListNew, mServerSyncTrophyAwardNew);
        RequestUpdateBadges(BadgeTypes.All);
    }

    private void TakeAwards(string answer)
    {
        var res = JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<RidersPay>>(answer);
        DebugUtility.Assert(res is not null, "res == null");
        // An answer without a body pays nothing and is no error.
        if (res.body is { } body) TakeRewards(body.player, body.items, body.units);
    }

    /// <summary>Only what is read here: other members have another form in each request that missions ride along with.</summary>
    private sealed class RidersPay
    {
        public Json_TrophyPlayerData? player = null;
        public Json_Item[]? items = null;
        public Json_Unit[]? units = null;
    }

    private static void MarkReported(List<TrophyState> states)
    {
        // Unlike a regular report, riders don't stay marked as being sent: the lists alone
        // remember them until the end or an undo.
        foreach (var state in states) state.IsDirty = state.IsSending = false;
    }

    private static void TellCompleted(List<TrophyState>? trophies, List<TrophyState>? challenges, List<TrophyState>? awards)
    {
        TellCompleted(trophies, TellReached);
        // Challenges go straight to the notice, without the OnMissionDone call and the checks for
        // hidden and daily missions in TellReached.
        TellCompleted(challenges, NotifyList.PushTrophy);
        TellCompleted(awards, NotifyList.PushAward);
    }
}
