using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public class ReqTrophyProgress(Network.ResponseCallback response, ESerializeCompressMethod method) : WebAPI("trophy", response, method);

public class ReqBingoProgress(Network.ResponseCallback response, ESerializeCompressMethod method) : WebAPI("bingo", response, method);

/// <summary>Fetches progress that the player is given to make up for something.</summary>
public class ReqCompensateReceiveTrophy(Network.ResponseCallback response) : WebAPI("compensate/receive/trophy", response)
{
    public class Response
    {
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
    }
}

/// <summary>Asks the server for all progress of one family of missions, and takes it over.</summary>
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public abstract class FlowNode_ProgressQuery<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    protected const ESerializeCompressMethod Packed = ESerializeCompressMethod.TYPED_MESSAGE_PACK;

    protected static void TakeOver(JSON_TrophyProgress[]? progs, bool withRewardDay)
    {
        foreach (var prog in (progs ?? []).OfType<JSON_TrophyProgress>())
        {
            if (Master.GetTrophy(prog.iname) is not { } trophy)
            {
                DebugUtility.LogError("存在しないミッション:" + prog.iname);
                continue;
            }
            var state = Player.TrophyData.GetTrophyCounter(trophy);
            if (prog.rewarded_at == 0 && (state.IsDirty || state.IsSending)) continue; // the server is still to hear of what was counted here
            var rewardedAt = withRewardDay ? MissionTimes.FromYMD(prog.rewarded_at) : state.RewardedAt;
            state.Setup(trophy, prog);
            state.RewardedAt = rewardedAt;
        }
    }
}

[NodeType("Trophy/ReqTrophyProgress", DefaultNodeColor)]
public class FlowNode_ReqTrophyProgress : FlowNode_ProgressQuery<JSON_TrophyResponse>
{
    protected override WebAPI Ask() => new ReqTrophyProgress(ResponseCallback, Packed);

    protected override void Take(JSON_TrophyResponse body) => TakeOver(body.trophyprogs, withRewardDay: true);
}

[NodeType("System/ReqBingo/ReqBingoProgress", DefaultNodeColor)]
public partial class FlowNode_ReqBingoProgress : FlowNode_ProgressQuery<FlowNode_ReqBingoProgress.JSON_BingoResponse>
{
    protected override WebAPI Ask() => new ReqBingoProgress(ResponseCallback, Packed);

    protected override void Take(JSON_BingoResponse body) => TakeOver(body.bingoprogs, withRewardDay: false);
}
