/*
 * Sells a refill of the ability rank-up count for coins. Pin 0 compares the player's coins with
 * the price from the master data and leaves by pin 10 when they fall short. Offline play changes
 * the player at once; otherwise a request goes out, and OnSuccess loads the returned player before
 * leaving by pin 1.
 */
namespace VIDA;

/// <summary>Buys back the allowance for raising abilities.</summary>
[NodeType("System/アビリティポイント回復", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
[Pin(10, "石が足りない", PinTypes.Output)]
public class FlowNode_AbilityPoint : FlowNode_Network
{
    private static int Price => GameManager.Instance.MasterParam.FixParam.AbilityRankUpCountCoin;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        var player = GameManager.Instance.Player;
        if (player.Coin < Price)
        {
            Finish(10);
        }
        else if (Network.Mode == Network.EConnectMode.Offline)
        {
            player.DEBUG_CONSUME_COIN(Price);
            player.RestoreAbilityRankUpCount();
            Finish(1);
        }
        else
        {
            Enabled = true;
            ExecRequest(new ReqItemAbilPointPaid(1, ResponseCallback));
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<Json_PlayerDataAll>(www) is not { player: not null } answer)
        {
            // AbilityCoinShort goes back, since a shortage would not pass by asking again; other
            // failures are retried.
            if (Network.ErrCode == Network.EErrCode.AbilityCoinShort) OnBack();
            else OnRetry();
            return;
        }
        GameManager.Instance.Deserialize(answer.player);
        Network.RemoveAPI();
        AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, Price, "AbilityPoint");
        Finish(1);
    }
}
