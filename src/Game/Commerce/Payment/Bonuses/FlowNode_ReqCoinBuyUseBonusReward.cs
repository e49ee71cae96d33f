/*
 * Claims the tier that the player chose, taking bonus and tier from the open bonus window, or from
 * the notice board sheet when that window is absent, and stores the returned rewards in the
 * player's record.
 */
namespace VIDA;

[NodeType("System/CoinBuyUse/ReqCoinBuyUseReward", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input, 100), Pin(1000, "End", PinTypes.Output, 1000), Pin(1010, "No data", PinTypes.Output, 1010)]
public class FlowNode_ReqCoinBuyUseBonusReward : RequestNode<ReqCoinBuyUseBonusReward.Response>
{
    protected override (int Input, int Output) Way => (100, 1000);

    protected override WebAPI? Ask()
    {
        // The window opens over the sheet, never the other way round.
        var (bonus, tier) = CoinBuyUseBonusWindow.Instance.OrNull() is { } window
            ? (window.TargetBonusParam, window.TargetContentParam)
            : (UlmyCoinBuyUseBonusWindow.Instance.OrNull()?.TargetBonusParam, UlmyCoinBuyUseBonusWindow.Instance.OrNull()?.TargetContentParam);
        // Both parts are needed to name a tier; otherwise the flow leaves by "No data".
        return bonus != null && tier != null ? new ReqCoinBuyUseBonusReward(bonus.Iname, tier.Num, ResponseCallback) : Skip(1010);
    }

    protected override void Take(ReqCoinBuyUseBonusReward.Response body) => Player.Deserialize(body.bonus_rewards);

    /// <summary>
    /// Retrying cannot help once the period is over.
    /// </summary>
    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.CoinBuyUse_OutOfPeriod ? OnBack : OnRetry;
}
