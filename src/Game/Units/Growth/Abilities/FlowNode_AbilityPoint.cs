/*
 * Refills the whole rank-up allowance for one fixed price in coins. A request with too few coins
 * leaves by its own pin before anything is sent; otherwise Ask supplies the call, Take applies the
 * answer and tells the listeners of the new count, and Done accounts for the coins.
 */
namespace VIDA;

/// <summary>Buys back the whole allowance for raising abilities.</summary>
[NodeType("System/アビリティポイント回復", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_NOT_ENOUGH_COIN, "石が足りない", PinTypes.Output)]
public class FlowNode_AbilityPoint : RequestNode<Json_PlayerDataAll>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_NOT_ENOUGH_COIN = 10;

    private static int Price => Master.FixParam.AbilityRankUpCountCoin;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        if (Player.Coin < Price)
        {
            Finish(PIN_OUT_NOT_ENOUGH_COIN);
            return;
        }
        Hub.OnAbilityRankUpCountPreReset?.Invoke(0); // steps that still wait were taken before the purchase
        base.OnActivate(pinID);
    }

    /// <summary>
    /// Null in place of a number of points asks for the full refill.
    /// </summary>
    protected override WebAPI Ask() => new ReqItemAbilPointPaid(null, ResponseCallback);

    protected override void Take(Json_PlayerDataAll body)
    {
        GrowthAnswer.Apply(body);
        Hub.NotifyAbilityRankUpCountChanged();
    }

    protected override void Done(int pin)
    {
        // Offline the coins and the allowance are changed on the player directly, as no server
        // does it.
        if (IsOffline)
        {
            Player.DEBUG_CONSUME_COIN(Price);
            Player.RestoreAbilityRankUpCount();
        }
        else AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, Price, "AbilityPoint");
        base.Done(pin);
    }
}
