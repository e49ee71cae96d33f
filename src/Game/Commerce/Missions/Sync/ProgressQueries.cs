/*
 * Asks the server for the progress of missions and writes it over the local counters.
 * FlowNode_ProgressQuery handles the pins and the offline case, and its subclasses differ in the
 * request and in the field of the answer they read. Both end in TakeOver, which updates the
 * counters, removes the request and leaves through pin 1.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>
/// Has no parameters. The caller chooses the serialize method, which here is the node's own.
/// </summary>
public class ReqTrophyProgress : WebAPI
{
    public ReqTrophyProgress(Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("trophy", GetRequestString(null), response, method);
}

public class ReqBingoProgress : WebAPI
{
    public ReqBingoProgress(Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("bingo", GetRequestString(null), response, method);
}

/// <summary>Fetches progress that the player is given to make up for something.</summary>
public class ReqCompensateReceiveTrophy : WebAPI
{
    /// <summary>
    /// Sets no serializeCompressMethod, unlike the two requests above.
    /// </summary>
    public ReqCompensateReceiveTrophy(Network.ResponseCallback response) =>
        (name, body, callback) = ("compensate/receive/trophy", GetRequestString(null), response);

    public class Response
    {
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
    }
}

/// <summary>Asks the server for all progress of one family of missions, and takes it over.</summary>
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public abstract class FlowNode_ProgressQuery : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // Offline counts as success, and the local progress stays as it is.
        if (Network.Mode == Network.EConnectMode.Offline)
        {
            Finish(1);
            return;
        }
        // Both subclasses pass this value to their request, so it has to be set before NewRequest
        // runs.
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        ExecRequest(NewRequest());
        Enabled = true;
    }

    protected abstract WebAPI NewRequest();

    protected void TakeOver(JSON_TrophyProgress[]? progs, bool withRewardDay)
    {
        // OfType drops null entries, and a missing list counts as empty. Either way the node still
        // succeeds.
        foreach (var prog in (progs ?? []).OfType<JSON_TrophyProgress>())
        {
            // A mission that the master data does not know is logged and skipped, so one such
            // entry does not stop the others.
            if (GameManager.Instance.MasterParam.GetTrophy(prog.iname) is not { } trophy)
            {
                DebugUtility.LogError("存在しないミッション:" + prog.iname);
                continue;
            }
            var state = GameManager.Instance.Player.TrophyData.GetTrophyCounter(trophy);
            // Worked out before Setup and written back after it, so Setup has no say in the day of
            // the reward. With withRewardDay the day comes from the entry, without it the counter
            // keeps the one it had.
            var rewardedAt = withRewardDay ? MissionTimes.FromYMD(prog.rewarded_at) : state.RewardedAt;
            state.Setup(trophy, prog);
            state.RewardedAt = rewardedAt;
        }
        Network.RemoveAPI();
        Finish(1);
    }
}

[NodeType("Trophy/ReqTrophyProgress", DefaultNodeColor)]
public class FlowNode_ReqTrophyProgress : FlowNode_ProgressQuery
{
    public override void OnSuccess(WWWResult www)
    {
        // No separate test for errors is made: whatever leaves the body null is tried again.
        if (ReadBody(www, static (MP_TrophyResponse answer) => answer.body) is { } body) TakeOver(body.trophyprogs, withRewardDay: true);
        else OnRetry();
    }

    protected override WebAPI NewRequest() => new ReqTrophyProgress(ResponseCallback, SerializeCompressMethod);
}

[NodeType("System/ReqBingo/ReqBingoProgress", DefaultNodeColor)]
public partial class FlowNode_ReqBingoProgress : FlowNode_ProgressQuery
{
    public override void OnSuccess(WWWResult www)
    {
        // The day of the reward in a bingo entry is ignored, so the one already in the counter
        // survives.
        if (ReadBody(www, static (MP_BingoResponse answer) => answer.body) is { } body) TakeOver(body.bingoprogs, withRewardDay: false);
        else OnRetry();
    }

    protected override WebAPI NewRequest() => new ReqBingoProgress(ResponseCallback, SerializeCompressMethod);
}
