/*
 * Claims challenge missions and handles an answer that holds only player data. Ask leaves the
 * choice of request to NewRequest, which FlowNode_ReqBingoReward overrides while it shares
 * everything else. Take stores the player first, then marks the missions and binds the summary,
 * and opens web pages last.
 */
namespace VIDA;

/// <summary>Claims the chosen challenge missions. Only the player's amounts come back; things go to the mailbox.</summary>
[NodeType("System/ReqBingo/ReqUpdateBingo", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_IN_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_IN_OUT_RANGE_GET_REWARD, "開催期間外の報酬受け取り", PinTypes.Output, 100)]
public partial class FlowNode_ReqUpdateBingo : FlowNode_MissionClaim<Json_PlayerDataAll>
{
    public const int PIN_IN_REQUEST = 0, PIN_IN_SUCCESS = 1, PIN_IN_OUT_RANGE_GET_REWARD = 100;

    protected override WebAPI Ask() => NewRequest(BeginClaim());

    protected virtual WebAPI NewRequest(List<TrophyState> states) => new ReqUpdateBingo(states, ResponseCallback, true, Packed);

    protected override void Take(Json_PlayerDataAll body)
    {
        Hub.Deserialize(body.player);
        CountNewLevels();
        MarkClaimed();
        BindSummary();
        OpenPages();
    }

    /// <summary>
    /// The pin for a late claim fires from the message's callback, so the flow doesn't go on before
    /// that. Other codes are left to the base class.
    /// </summary>
    protected override Action On(Network.EErrCode code) => code != Network.EErrCode.BingoOutofDateReceive ? base.On(code) : () =>
    {
        Forget();
        UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.CHALLENGEMISSION_ERROR_OUT_OF_DATE_RECEIVE"), _ => Finish(PIN_IN_OUT_RANGE_GET_REWARD));
    };

    private void OpenPages()
    {
        foreach (var trophy in mTrophyParam)
            if (trophy.ContainsCondition(TrophyConditionTypes.review)) MissionLinks.Open(ReviewURL_Android);
        // Goes on past followfb pages but stops after the first page of another type. With
        // missions leading to followfb, followfb, X and Y, three pages open and Y's doesn't.
        foreach (var trophy in mTrophyParam)
        {
            if (Array.Find(trophy.Objectives, objective => PageOf(objective) != null) is not { } link) continue;
            MissionLinks.Open(PageOf(link));
            if (link.type != TrophyConditionTypes.followfb) return;
        }
    }
}

[NodeType("System/ReqBingo/ReqBingoReward", DefaultNodeColor)]
public class FlowNode_ReqBingoReward : FlowNode_ReqUpdateBingo
{
    protected override WebAPI NewRequest(List<TrophyState> states) => new ReqBingoReward(states, ResponseCallback, true, Packed);
}
