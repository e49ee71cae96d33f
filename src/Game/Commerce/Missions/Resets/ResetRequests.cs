/*
 * Pays for more tries of quests through two flow nodes, and builds the request that one of them
 * sends. Both start on pin 10 and send the cost type with their request. Their OnSuccess hands the
 * parsed body to Conclude, together with a function that stores it. Conclude then picks the way
 * out: pin 110 once the answer is stored, pin 120 if the coins do not suffice, and OnFailed
 * otherwise.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqStoryExChallengeCountReset : WebAPI
{
    /// <summary>
    /// The cost type goes out as the number of its enum member, so renumbering eResetCostType
    /// changes what the server is told.
    /// </summary>
    public ReqStoryExChallengeCountReset(eResetCostType cost_type, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("btl/com/story_ex_reset", GetRequestString(KeyValueToString("cost_type", (int)cost_type)), response, method);
}

[Pin(PIN_INPUT_START, "Start", PinTypes.Input, 10)]
[Pin(PIN_OUTPUT_END, "End", PinTypes.Output, 110)]
[Pin(PIN_OUTPUT_ERR_NOT_ENOUGH_COIN, "NotEnoughCoin", PinTypes.Output, 120)]
public abstract class FlowNode_CountReset : FlowNode_Network
{
    public const int PIN_INPUT_START = 10, PIN_OUTPUT_END = 110, PIN_OUTPUT_ERR_NOT_ENOUGH_COIN = 120;

    public eResetCostType mCostType;

    protected static GameManager Hub => GameManager.Instance;

    /// <param name="apply">False if the answer is of no use.</param>
    protected void Conclude<T>(T? body, Func<T, bool> apply) where T : class
    {
        // Tested before the body, because a missing body would otherwise send the shortage of
        // coins to OnFailed. The error is cleared before pin 120 fires, so the graph can go on
        // from there.
        if (Network.IsError && Network.ErrCode == Network.EErrCode.QuestResetNotEnoughCoin)
        {
            Network.RemoveAPI();
            Network.ResetError();
            Finish(PIN_OUTPUT_ERR_NOT_ENOUGH_COIN);
        }
        else if (body == null || !Applies()) OnFailed();
        else
        {
            Network.RemoveAPI();
            Finish(PIN_OUTPUT_END);
        }

        // Turns an exception into the same result as false, so both end in OnFailed. What apply
        // stored before it threw stays stored.
        bool Applies()
        {
            try
            {
                return apply(body);
            }
            catch (Exception e)
            {
                DebugUtility.LogException(e);
                return false;
            }
        }
    }
}

/// <summary>Buys more tries of the chosen quest.</summary>
[NodeType("StoryExChallengeCount/Reset", DefaultNodeColor)]
public class FlowNode_ReqStoryExChallengeCountReset : FlowNode_CountReset
{
    public override void OnActivate(int pinID)
    {
        // Another pin or an unknown quest ends here: nothing is sent and no output pin fires.
        if (pinID != PIN_INPUT_START || Hub.FindQuest(GlobalVars.SelectedQuestID) is not { } quest) return;
        Enabled = true;
        ExecRequest(new ReqBtlComReset(quest.iname, mCostType, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www) => Conclude(ReadBody<PartyWindow2.JSON_ReqBtlComResetResponse>(www), static body =>
    {
        if (body.player != null) Hub.Deserialize(body.player);
        if (body.items != null) Hub.Deserialize(body.items);
        // Player and items may be missing, but the result for the quests decides whether the reset
        // counts as done.
        return Hub.Deserialize(body.quests);
    });
}

/// <summary>Buys more tries of extra story quests.</summary>
[NodeType("StoryExTotalChallengeCount/Reset", DefaultNodeColor)]
public partial class FlowNode_ReqStoryExTotalChallengeCountReset : FlowNode_CountReset
{
    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT_START) return;
        Enabled = true;
        // Must be set before the request is built, since the constructor is given this value.
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        ExecRequest(new ReqStoryExChallengeCountReset(mCostType, ResponseCallback, SerializeCompressMethod));
    }

    public override void OnSuccess(WWWResult www) => Conclude(ReadBody(www, static (MP_ReqStoryExChallengeCountResetResponse answer) => answer.body), static body =>
    {
        if (body.player != null) Hub.Player.Deserialize(body.player);
        // Needs no null test: Deserialize keeps the old counts when it gets null.
        Hub.Player.StoryExChallengeCount.Deserialize(body.story_ex_challenge);
        if (body.items != null) Hub.Deserialize(body.items);
        return true;
    });
}
