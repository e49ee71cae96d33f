using static VIDA.PinTypes;

namespace VIDA;

/// <summary>The host pays for everybody to stand up again.</summary>
[Pin(0, "Revive", Input), Pin(3, "Continue", Input), Pin(1, "Success", Output), Pin(2, "コインが足りない", Output)]
public class FlowNode_MultiPlayContinueCoin : RequestNode<Json_BattleCont>
{
    private int price;

    public override void OnActivate(int pinID)
    {
        var (battle, fix) = (SceneBattle.Instance!.Battle!, Master.FixParam);
        price = battle.IsMultiTower ? fix.ContinueCoinCostMultiTower : pinID == 0 ? fix.ContinueCoinCostMulti : fix.ContinueCoinCost;
        if (Player.Coin < price) Finish(2);
        else Send(() => new ReqBtlComCont(battle.BtlID, battle.GetQuestRecord(), ResponseCallback, true, battle.IsMultiTower), 1);
    }

    protected override void Take(Json_BattleCont body)
    {
        Require(Player.Deserialize(body.player, PlayerData.EDeserializeFlags.Coin));
        GlobalVars.MultiPlayBattleCont = body;
        AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, price, "ContinueMultiQuest");
    }

    protected override Action On(Network.EErrCode code) => OnFailed;
}

[Pin(100, "する", Input), Pin(200, "しない", Input), Pin(1, "Out", Output)]
public class FlowNode_MultiPlaySelectContinue : FlowNode
{
    public override void OnActivate(int pinID)
    {
        var battle = pinID == 100 ? SceneBattle.Instance.OrNull()?.Battle : null;
        GlobalVars.SelectedMultiPlayerUnitIDs = [.. (battle?.Units ?? []).Where(static unit => unit is { OwnerPlayerIndex: > 0, IsDead: true }).Select(unit => battle!.AllUnits.IndexOf(unit))];
        GlobalVars.SelectedMultiPlayContinue = pinID == 100 ? GlobalVars.EMultiPlayContinue.CONTINUE : GlobalVars.EMultiPlayContinue.CANCEL;
        ActivateOutputLinks(1);
    }
}

[Pin(0, "exist", Input), Pin(1, "yes", Output), Pin(2, "no", Output)]
public class FlowNode_MultiPlayFirstContact : FlowNode
{
    public override void OnActivate(int pinID) => ActivateOutputLinks(SceneBattle.Instance.OrNull() is { FirstContact: > 0 } ? 1 : 2);
}
