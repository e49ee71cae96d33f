/*
 * Asks the server for the player's bonus totals and claimed rewards while some bonus is enabled,
 * and otherwise goes straight to End.
 */
namespace VIDA;

[NodeType("System/CoinBuyUse/ReqCoinBuyUseProgress", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input, 100), Pin(1000, "End", PinTypes.Output, 1000)]
public class FlowNode_ReqCoinBuyUseBonusProgress : RequestNode<ReqCoinBuyUseBonusProgress.Response>
{
    protected override (int Input, int Output) Way => (100, 1000);

    protected override WebAPI? Ask() =>
        Master.GetEnableCoinBuyUseBonusParams() is { Length: > 0 } ? new ReqCoinBuyUseBonusProgress(ResponseCallback) : Skip(1000);

    protected override void Take(ReqCoinBuyUseBonusProgress.Response body)
    {
        Player.Deserialize(body.bonus_stats);
        if (body.bonus_rewards != null) Player.Deserialize(body.bonus_rewards);
        // Runs last because the badge is worked out from the player data updated just above.
        CoinBuyUseBonusIcon.Instance.OrNull()?.RefreshBadge();
    }
}
