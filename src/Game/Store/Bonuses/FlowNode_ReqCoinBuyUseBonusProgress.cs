/*
 * Brings the player's counts and rewards for the bonuses up to date from the server, but asks only
 * if the master data has at least one enabled bonus.
 */
namespace VIDA;

[NodeType("System/CoinBuyUse/ReqCoinBuyUseProgress", DefaultNodeColor)]
[Pin(PIN_INPUT_START, "Start", PinTypes.Input, 100), Pin(PIN_OUTPUT_END, "End", PinTypes.Output, 1000)]
public class FlowNode_ReqCoinBuyUseBonusProgress : RequestNode<ReqCoinBuyUseBonusProgress.Response>
{
    public const int PIN_INPUT_START = 100, PIN_OUTPUT_END = 1000;

    protected override (int Input, int Output) Way => (PIN_INPUT_START, PIN_OUTPUT_END);

    protected override WebAPI? Ask() =>
        Master.GetEnableCoinBuyUseBonusParams() is { Length: > 0 } ? new ReqCoinBuyUseBonusProgress(ResponseCallback) : Skip(PIN_OUTPUT_END);

    protected override void Take(ReqCoinBuyUseBonusProgress.Response body)
    {
        Player.Deserialize(body.bonus_stats);
        // Rewards may be missing from an answer; those the player already has then stay untouched.
        if (body.bonus_rewards != null) Player.Deserialize(body.bonus_rewards);
        CoinBuyUseBonusIcon.Instance.OrNull()?.RefreshBadge();
    }
}
