/*
 * Claims the tier that is chosen in the open bonus window: Ask reads bonus and tier from whichever
 * window is there, and Take writes the rewards of the answer into the player's data.
 */
namespace VIDA;

[NodeType("System/CoinBuyUse/ReqCoinBuyUseReward", DefaultNodeColor)]
[Pin(PIN_INPUT_START, "Start", PinTypes.Input, 100), Pin(PIN_OUTPUT_END, "End", PinTypes.Output, 1000)]
[Pin(PIN_OUTPUT_NODATA, "No data", PinTypes.Output, 1010)]
public class FlowNode_ReqCoinBuyUseBonusReward : RequestNode<ReqCoinBuyUseBonusReward.Response>
{
    public const int PIN_INPUT_START = 100, PIN_OUTPUT_END = 1000, PIN_OUTPUT_NODATA = 1010;

    protected override (int Input, int Output) Way => (PIN_INPUT_START, PIN_OUTPUT_END);

    protected override WebAPI? Ask()
    {
        // The window opens over the sheet, never the other way round.
        var (bonus, tier) = CoinBuyUseBonusWindow.Instance.OrNull() is { } window
            ? (window.TargetBonusParam, window.TargetContentParam)
            : (UlmyCoinBuyUseBonusWindow.Instance.OrNull()?.TargetBonusParam, UlmyCoinBuyUseBonusWindow.Instance.OrNull()?.TargetContentParam);
        // The server is told the tier by its threshold, not by its place in the list. With no
        // window, no bonus or no tier at the chosen place, nothing is sent and the flow leaves by
        // 1010.
        return bonus != null && tier != null ? new ReqCoinBuyUseBonusReward(bonus.Iname, tier.Num, ResponseCallback) : Skip(PIN_OUTPUT_NODATA);
    }

    protected override void Take(ReqCoinBuyUseBonusReward.Response body) => Player.Deserialize(body.bonus_rewards);
}
