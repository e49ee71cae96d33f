/*
 * Collects the mission states that changed, keeps a copy on the device and sends them in quiet
 * requests. UpdateTrophy checks whether a report may go out, UpdateTrophyAPI builds and sends it,
 * and a callback for each kind settles the states that were sent. A state goes from IsDirty to
 * IsSending, and Settle ends that; after an error it stays IsSending, so the next report takes it
 * again. Stars and rewards in the answer are applied after the states are settled.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

// The client counts missions itself and reports what changed, soon after the change and then every few seconds.
public partial class GameManager
{
    /// <summary>
    /// Shared with the progress that rides on other requests, so that UpdateTrophy keeps quiet
    /// meanwhile.
    /// </summary>
    public readonly UpdateTrophyLock update_trophy_lock = new();
    public readonly UpdateTrophyInterval update_trophy_interval = new();

    /// <summary>
    /// What was sent last, kept so that the callback settles just those states; Settle sets the
    /// list back to null.
    /// </summary>
    private List<TrophyState>? mUpdateTrophyList;
    private List<TrophyState>? mUpdateChallengeList;
    private List<TrophyState>? mUpdateTrophyAward;

    /// <summary>
    /// Used both to build the request and to read its answer, so the two agree. A method set by a
    /// node goes before the default.
    /// </summary>
    private static ESerializeCompressMethod ReportMethod => GlobalVars.SelectedSerializeCompressMethodWasNodeSet
        ? GlobalVars.SelectedSerializeCompressMethod
        : ESerializeCompressMethod.TYPED_MESSAGE_PACK;

    /// <summary>False while files are being downloaded.</summary>
    public bool IsExternalPermit() => string.IsNullOrEmpty(FlowNode_Variable.Get("IS_EXTERNAL_API_PERMIT"));

    public void UpdateTrophy()
    {
        // A turn that is skipped here loses nothing: the states stay dirty and wait for the next
        // one.
        if (Network.Mode != Network.EConnectMode.Online || !update_trophy_interval.PlayCheckUpdate() || update_trophy_lock.IsLock ||
            !IsExternalPermit() || CriticalSection.IsActive || !NotifyList.hasInstance) return;
        update_trophy_interval.SetUpdateInterval();
        UpdateTrophyAPI();
    }

    public void UpdateTrophyAPI()
    {
        CreateUpdateTrophyList(out var trophies, out var challenges, out var awards, excludeNewTrophy: true, onlyNewTrophy: false);
        // Written before the requests are made, so that a game that ends while they are under way
        // can still restore the progress.
        SaveUpdateTrophyList([.. trophies, .. challenges, .. awards]);
        if (trophies.Count > 0) Network.RequestAPI(new ReqUpdateTrophy(mUpdateTrophyList = Sending(trophies), UpdateTrophyResponseCallback, false, ReportMethod) { IsQuiet = true });
        // Challenges have no request here: they wait for the next one that takes progress along.
        if (challenges.Count > 0) mUpdateChallengeList = Sending(challenges);
        if (awards.Count > 0) Network.RequestAPI(new ReqUpdateTrophy(mUpdateTrophyAward = Sending(awards), UpdateTrophyAwardResponseCallback, true, ReportMethod) { IsQuiet = true });

        static List<TrophyState> Sending(List<TrophyState> states)
        {
            // Clearing IsDirty first lets a change made during the request mark the state anew,
            // while IsSending keeps it in the reports until the answer is there.
            foreach (var state in states) (state.IsDirty, state.IsSending) = (false, true);
            return states;
        }
    }

    /// <summary>What the server doesn't know yet. The flags choose between missions that the client counts and those that the server does.</summary>
    public void CreateUpdateTrophyList(
        out List<TrophyState> trophies, out List<TrophyState> challenges, out List<TrophyState> awards, bool excludeNewTrophy, bool onlyNewTrophy)
    {
        (trophies, challenges, awards) = ([], [], []);
        foreach (var state in mPlayer.TrophyData.TrophyStatesList)
        {
            // States still being sent count as unknown to the server, so a report that failed is
            // repeated. Ended missions are left out even when they are dirty.
            if (!(state.IsDirty || state.IsSending) || state.IsEnded) continue;
            if (mMasterParam.GetTrophy(state.iname) is not { } trophy || !trophy.IsPlanningToUse(TimeManager.ServerTime)) continue;
            // Each flag shuts out one kind. True and false leave the missions that the client
            // counts, false and true those that the server judges, and false twice would let both
            // through.
            if (trophy.IsNewTrophyType ? excludeNewTrophy : onlyNewTrophy) continue;
            (trophy.IsChallengeMission ? challenges : trophy.DispType == TrophyDispType.Award && state.IsCompleted ? awards : trophies).Add(state);
            // Goes out whenever a completed mission is listed, before the server has confirmed it,
            // so the same one can be sent several times.
            if (!trophy.IsNewTrophyType && state.IsCompleted) GameCenterManager.SendAchievementProgress(trophy.iname);
        }
    }

    public void UpdateTrophyResponseCallback(WWWResult www)
    {
        if (!ReadReportAnswer(www, out var body)) return;
        Settle(ref mUpdateTrophyList, TellReached);
        RequestUpdateBadges(BadgeTypes.DailyMission);
        // The request is taken off before the stars are entered: a fault in them is just logged
        // and can't hold up the queue.
        Network.RemoveAPI();
        EnterReportedStars(body);
    }

    /// <summary>
    /// A missing body is thrown inside Logged, so it ends in the log like faulty stars do.
    /// </summary>
    internal static void EnterReportedStars(Json_TrophyPlayerDataAll? body) =>
        Logged(() => EnterStars((body ?? throw new InvalidDataException("ReqUpdateTrophy: illegal Server response!")).star_mission));

    public void UpdateTrophyAwardResponseCallback(WWWResult www)
    {
        if (!ReadReportAnswer(www, out var body)) return;
        Settle(ref mUpdateTrophyAward, NotifyList.PushAward);
        Network.RemoveAPI();
        // An award may pay nothing, so an answer like this is normal and ends without a log entry.
        if (body is null or { player: null, units: null, items: null, concept_cards: null }) return;
        Logged(() =>
        {
            // Rewards go first, because faulty stars throw and would otherwise keep the rewards
            // from being applied.
            TakeRewards(body.player, body.items, body.units);
            EnterStars(body.star_mission);
        });
    }

    public void UpdateChallengeResponseCallback(WWWResult www)
    {
        update_trophy_interval.SetSyncInterval();
        // These three errors are final for the challenges sent, so they are settled like a success
        // instead of being tried again. Other errors leave the list and its IsSending marks in
        // place.
        if (Network.IsError && Network.ErrCode is not
            (Network.EErrCode.BingoOutofDate or Network.EErrCode.BingoRemainingChildren or Network.EErrCode.BingoOutofDateReceive))
        {
            FlowNode_Network.ForgetOrRetry();
            return;
        }
        Network.ResetError();
        Settle(ref mUpdateChallengeList, TellReached);
        Network.RemoveAPI();
    }

    internal void TakeRewards(Json_TrophyPlayerData? player, Json_Item[]? items, Json_Unit[]? units)
    {
        // A part that the answer leaves out keeps what the player already has.
        if (player != null) Deserialize(player);
        if (items != null) Deserialize(items);
        if (units != null) Deserialize(units);
    }

    /// <summary>
    /// Throws when the stars can't be taken over; the request's name goes into the message to show
    /// where they came from.
    /// </summary>
    internal static void EnterStars(ReqTrophyStarMission.StarMission? stars, string request = "ReqUpdateTrophy")
    {
        if (!TrophyStarMissionParam.EntryTrophyStarMission(stars)) throw new InvalidDataException(request + ": illegal StarMission information!");
    }

    /// <summary>False after an error, which is then dealt with. The states go on being sent, so nothing is lost.</summary>
    private bool ReadReportAnswer(WWWResult www, out Json_TrophyPlayerDataAll? body)
    {
        // Set before the answer is looked at, so the wait applies after a failure too.
        update_trophy_interval.SetSyncInterval();
        return ReadReport(www, out body);
    }

    internal static bool ReadReport(WWWResult www, out Json_TrophyPlayerDataAll? body)
    {
        // A packed answer tells of its error only when it is read.
        body = FlowNode_Network.ReadBody(www, ReportMethod, static (FlowNode_ReqUpdateTrophy.MP_TrophyPlayerDataAllResponse answer) => answer.body);
        if (!Network.IsError) return true;
        if (Network.ErrCode == Network.EErrCode.TrophyStarMission_Future) FlowNode_Network.Failed();
        else FlowNode_Network.ForgetOrRetry();
        return false;
    }

    private static void Settle(ref List<TrophyState>? sent, Action<TrophyParam> tell)
    {
        // The marks are cleared before anyone is told, so listeners see settled states. IsDirty
        // stays as it is: what changed during the request goes with the next report.
        foreach (var state in sent ?? []) state.IsSending = false;
        TellCompleted(sent, tell);
        sent = null;
    }

    private static void TellCompleted(List<TrophyState>? states, Action<TrophyParam> tell)
    {
        foreach (var state in states ?? [])
            if (state.IsCompleted) tell(state.Param!);
    }

    private static void TellReached(TrophyParam trophy)
    {
        // Listeners hear of hidden missions too; only the notice on the screen is left out for
        // those.
        Instance.OnMissionDone?.Invoke();
        if (trophy.IsHidden) return;
        if (trophy.IsDaily) NotifyList.PushDailyTrophy(trophy);
        else NotifyList.PushTrophy(trophy);
    }

    /// <summary>The server has the progress, whatever is wrong with the rest of its answer.</summary>
    private static void Logged(Action apply)
    {
        try
        {
            apply();
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
        }
    }
}
