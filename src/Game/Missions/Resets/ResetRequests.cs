/*
 * Sends the purchase of more tries and takes in the answer. FlowNode_CountReset holds the shared
 * course: Ask first checks HasTries, and only a player without tries gets as far as Request. The
 * two subclasses differ in whose tries they check, which request they send and how Read stores the
 * result, one for the chosen quest and one for the count that extra story quests share.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqStoryExChallengeCountReset(eResetCostType cost_type, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("btl/com/story_ex_reset", response, method, ("cost_type", cost_type));

[Pin(PIN_INPUT_START, "Start", PinTypes.Input, 10)]
[Pin(PIN_OUTPUT_END, "End", PinTypes.Output, 110)]
[Pin(PIN_OUTPUT_ERR_NOT_ENOUGH_COIN, "NotEnoughCoin", PinTypes.Output, 120)]
public abstract class FlowNode_CountReset : RequestNode<object>
{
    public const int PIN_INPUT_START = 10, PIN_OUTPUT_END = 110, PIN_OUTPUT_ERR_NOT_ENOUGH_COIN = 120;

    /// <summary>
    /// Sent to the server as the way to pay. The confirm window has a field of its own, and both
    /// must agree or the player pays otherwise than asked.
    /// </summary>
    public eResetCostType mCostType;

    protected override (int Input, int Output) Way => (PIN_INPUT_START, PIN_OUTPUT_END);

    /// <summary>Midnight may have brought new ones while the player thought about the price.</summary>
    protected abstract bool HasTries { get; }

    protected override WebAPI? Ask()
    {
        // With tries at hand nothing is bought: the change is told and the flow leaves by the end
        // pin, as after a purchase.
        if (!HasTries) return Request();
        Promise.TellChange();
        return Skip(PIN_OUTPUT_END);
    }

    /// <summary>
    /// Null when there is nothing to ask for, as with an unknown quest.
    /// </summary>
    protected abstract WebAPI? Request();

    /// <summary>
    /// Too few coins has its own pin, so the flow can react to it; every other code counts as a
    /// failure.
    /// </summary>
    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.QuestResetNotEnoughCoin ? Leave(PIN_OUTPUT_ERR_NOT_ENOUGH_COIN) : OnFailed;
}

/// <summary>Buys more tries of the chosen quest.</summary>
[NodeType("StoryExChallengeCount/Reset", DefaultNodeColor)]
public class FlowNode_ReqStoryExChallengeCountReset : FlowNode_CountReset
{
    /// <summary>
    /// An unknown quest counts as having no tries, and Request then returns null for it.
    /// </summary>
    protected override bool HasTries => Hub.FindQuest(GlobalVars.SelectedQuestID)?.CheckEnableChallange() == true;

    protected override WebAPI? Request() => Hub.FindQuest(GlobalVars.SelectedQuestID) is { } quest ? new ReqBtlComReset(quest.iname, mCostType, ResponseCallback) : null;

    protected override void Read(WWWResult www)
    {
        var body = Body<PartyWindow2.JSON_ReqBtlComResetResponse>(www);
        // Player and items are stored only if the answer has them, while the quests below are
        // required, since they carry the new tries.
        if (body.player != null) Hub.Deserialize(body.player);
        if (body.items != null) Hub.Deserialize(body.items);
        Require(Hub.Deserialize(body.quests));
    }
}

/// <summary>Buys more tries of extra story quests.</summary>
[NodeType("StoryExTotalChallengeCount/Reset", DefaultNodeColor)]
public partial class FlowNode_ReqStoryExTotalChallengeCountReset : FlowNode_CountReset
{
    /// <summary>
    /// Looks at the shared count, so the chosen quest plays no part here.
    /// </summary>
    protected override bool HasTries => !Player.StoryExChallengeCount.IsRestChallengeCount_Zero();

    protected override WebAPI Request() => new ReqStoryExChallengeCountReset(mCostType, ResponseCallback, ESerializeCompressMethod.TYPED_MESSAGE_PACK);

    protected override void Read(WWWResult www)
    {
        var body = Body<ReqStoryExChallengeCountReset.Response>(www);
        if (body.player != null) Player.Deserialize(body.player);
        // Brings the new count of tries and resets, from which HasTries and the next
        // ResetOffer.ForTotal are worked out.
        Player.StoryExChallengeCount.Deserialize(body.story_ex_challenge);
        if (body.items != null) Hub.Deserialize(body.items);
    }
}
