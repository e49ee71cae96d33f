/*
 * Fetches the star missions and claims their treasures. FlowNode_StarRequest starts on pin 1,
 * sends what NewRequest builds, and lets Conclude store the answer and leave through pin 101. Each
 * subclass names its request, the errors that make a retry useless, and how its answer is applied.
 * Both hand the star data they receive to GameManager.EnterStars.
 */
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqTrophyStarMission : WebAPI
{
    public ReqTrophyStarMission(ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("trophy/star_mission", GetRequestString(null), response, method);
}

public partial class ReqTrophyStarMissionGetReward : WebAPI
{
    /// <summary>
    /// The two days come from different tracks: ymd from the chosen one, daily_ymd from the
    /// player's daily one.
    /// </summary>
    public ReqTrophyStarMissionGetReward(string tsm_iname, int get_index, int ymd, int daily_ymd, ResponseCallback response, ESerializeCompressMethod method)
    {
        body = GetRequestString(new RequestParam { iname = tsm_iname, idx = get_index, ymd = ymd, daily_ymd = daily_ymd });
        (name, callback, serializeCompressMethod) = ("trophy/star_mission/add_reward", response, method);
    }

    public class RequestParam
    {
        public string iname;
        public int idx;
        public int ymd;
        public int daily_ymd;
    }
}

[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
public abstract class FlowNode_StarRequest : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        Enabled = true;
        // Set before NewRequest is called, because both subclasses pass this value to their
        // request.
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        // Null means that there is nothing valid to ask for, so the node fails without contacting
        // the server.
        if (NewRequest() is { } request) ExecRequest(request);
        else OnFailed();
    }

    protected abstract WebAPI? NewRequest();

    /// <summary>Whether asking again would bring the same error.</summary>
    protected abstract bool IsFinal(EErrCode error);

    /// <summary>
    /// Decides on the body first. Without one, a network error is retried unless IsFinal says that
    /// it would come back. A final error, or a missing body without an error, ends in OnFailed.
    /// </summary>
    protected void Conclude<T>(T? body, Action<T> apply) where T : class
    {
        if (body == null)
        {
            if (IsError && !IsFinal(ErrCode)) OnRetry();
            else OnFailed();
            return;
        }
        // An exception from apply counts as a failure, but what it had stored by then remains.
        try
        {
            apply(body);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            OnFailed();
            return;
        }
        // Reached only when apply ran to its end, so pin 101 means that the answer is stored.
        RemoveAPI();
        Finish(101);
    }
}

/// <summary>Fetches the stars of the day and the week.</summary>
[NodeType("Trophy/StarMission/Req/Get", DefaultNodeColor)]
[PackedAnswer<ReqTrophyStarMission.Response>]
public partial class FlowNode_ReqTrophyStarMission : FlowNode_StarRequest
{
    public override void OnSuccess(WWWResult www) =>
        Conclude(ReadBody<ReqTrophyStarMission.Response>(www), static body => GameManager.EnterStars(body.star_mission, nameof(ReqTrophyStarMission)));

    protected override WebAPI NewRequest() => new ReqTrophyStarMission(ResponseCallback, SerializeCompressMethod);

    /// <summary>
    /// Asking again cannot help once the period is over, so that error fails at once.
    /// </summary>
    protected override bool IsFinal(EErrCode error) => error == EErrCode.TrophyStarMission_OutOfPeriod;
}

/// <summary>Opens the chosen treasure.</summary>
[NodeType("Trophy/StarMission/Req/GetReward", DefaultNodeColor)]
[PackedAnswer<ReqTrophyStarMissionGetReward.Response>]
public partial class FlowNode_ReqTrophyStarMissionGetReward : FlowNode_StarRequest
{
    public override void OnSuccess(WWWResult www) => Conclude(ReadBody<ReqTrophyStarMissionGetReward.Response>(www), Apply);

    protected override WebAPI? NewRequest()
    {
        // Needs an index of 0 or more, a chosen track with its master record, and a daily track
        // whose day is not 0. If one of these is missing, the result is null and the base class
        // calls OnFailed.
        var (track, index) = TrophyStarMissionParam.Selected;
        if (index < 0 || track?.TsmParam == null || TrophyStarMissionParam.PlayersDaily is not { YyMmDd: not 0 } daily) return null;
        return new ReqTrophyStarMissionGetReward(track.TsmParam.Iname, index, track.YyMmDd, daily.YyMmDd, ResponseCallback, SerializeCompressMethod);
    }

    /// <summary>
    /// Compares the numbers of the codes, so a code placed between these two is final as well.
    /// Renumbering EErrCode can change the result.
    /// </summary>
    protected override bool IsFinal(EErrCode error) => error is >= EErrCode.TrophyStarMission_AlreadyReceived and <= EErrCode.TrophyStarMission_OutOfPeriod;

    private static void Apply(ReqTrophyStarMissionGetReward.Response body)
    {
        // Stores the answer part by part, stars first. If a later part throws, Conclude reports a
        // failure while the earlier parts stay in place.
        var hub = GameManager.Instance;
        GameManager.EnterStars(body.star_mission, nameof(ReqTrophyStarMissionGetReward));
        if (body.player != null) hub.Deserialize(body.player);
        hub.TakeRewards(null, body.items, body.units);
        foreach (var card in body.cards ?? [])
        {
            if (card == null) throw new InvalidDataException("ReqTrophyStarMissionGetReward: illegal response cards! card is null");
            // Cards that come with a unit are also passed on to FlowNode_ConceptCardGetUnit. The
            // others skip this step.
            if (!string.IsNullOrEmpty(card.get_unit)) FlowNode_ConceptCardGetUnit.AddConceptCardData(ConceptCardData.CreateConceptCardDataForDisplay(card.iname));
        }
        // The loop above has thrown on a null card, so the test can read is_mail directly. With
        // values 1 and 1 nothing is marked; with 1 and 0 the card data is marked as dirty.
        if (Array.Exists(body.cards ?? [], static card => card.is_mail == 0)) hub.Player.OnDirtyConceptCardData();
        if (body.artifacts != null) hub.Deserialize(body.artifacts, true);
        hub.Player.TrophyData.OverwriteTrophyProgress(body.trophyprogs);
        hub.Player.TrophyData.OverwriteTrophyProgress(body.bingoprogs);
    }
}
