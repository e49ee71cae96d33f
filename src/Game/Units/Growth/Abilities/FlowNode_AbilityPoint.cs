namespace VIDA;

/// <summary>Buys back the whole allowance for raising abilities.</summary>
[NodeType("System/アビリティポイント回復", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
[Pin(10, "石が足りない", PinTypes.Output)]
public class FlowNode_AbilityPoint : RequestNode<Json_PlayerDataAll>
{
    private static int Price => Master.FixParam.AbilityRankUpCountCoin;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Player.Coin < Price)
        {
            Finish(10);
            return;
        }
        Hub.OnAbilityRankUpCountPreReset?.Invoke(0); // steps that still wait were taken before the purchase
        base.OnActivate(pinID);
    }

    protected override WebAPI Ask() => new ReqItemAbilPointPaid(null, ResponseCallback);

    protected override void Take(Json_PlayerDataAll body)
    {
        GrowthAnswer.Apply(body);
        Hub.NotifyAbilityRankUpCountChanged();
    }

    protected override void Done(int pin)
    {
        if (IsOffline)
        {
            Player.DEBUG_CONSUME_COIN(Price);
            Player.RestoreAbilityRankUpCount();
        }
        else AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, Price, "AbilityPoint");
        base.Done(pin);
    }
}
