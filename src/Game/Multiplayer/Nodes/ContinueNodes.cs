/*
 * Flow nodes for continuing a multiplayer battle: one buys the continue, one records the choice to
 * go on or give up, and one asks whether FirstContact is above zero. They share no fields; results
 * pass through GlobalVars and the output pins. The paying node checks the coins in OnActivate,
 * sends the request and books the answer in Take.
 */
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>The host pays for everybody to stand up again.</summary>
[Pin(PIN_IN_REVIVE, "Revive", Input), Pin(PIN_IN_CONTINUE, "Continue", Input)]
[Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_NOT_ENOUGH_COIN, "コインが足りない", Output)]
public class FlowNode_MultiPlayContinueCoin : RequestNode<Json_BattleCont>
{
    public const int PIN_IN_REVIVE = 0, PIN_IN_CONTINUE = 3, PIN_OUT_SUCCESS = 1, PIN_OUT_NOT_ENOUGH_COIN = 2;

    private int price;

    public override void OnActivate(int pinID)
    {
        var (battle, fix) = (SceneBattle.Instance!.Battle!, Master.FixParam);
        // A multi tower battle has one price for both pins; elsewhere the pin picks between the
        // multi and the ordinary price.
        price = battle.IsMultiTower ? fix.ContinueCoinCostMultiTower : pinID == PIN_IN_REVIVE ? fix.ContinueCoinCostMulti : fix.ContinueCoinCost;
        // Holding exactly the price is enough, and a shortfall ends here without a request.
        if (Player.Coin < price) Finish(PIN_OUT_NOT_ENOUGH_COIN);
        else Send(() => new ReqBtlComCont(battle.BtlID, battle.GetQuestRecord(), ResponseCallback, true, battle.IsMultiTower), PIN_OUT_SUCCESS);
    }

    protected override void Take(Json_BattleCont body)
    {
        Require(Player.Deserialize(body.player, PlayerData.EDeserializeFlags.Coin));
        GlobalVars.MultiPlayBattleCont = body;
        AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, price, "ContinueMultiQuest");
    }

    protected override Action On(Network.EErrCode code) => OnFailed;
}

[Pin(PIN_IN_CONTINUE, "する", Input), Pin(PIN_IN_GIVE_UP, "しない", Input), Pin(PIN_OUT_DONE, "Out", Output)]
public class FlowNode_MultiPlaySelectContinue : FlowNode
{
    public const int PIN_IN_CONTINUE = 100, PIN_IN_GIVE_UP = 200, PIN_OUT_DONE = 1;

    public override void OnActivate(int pinID)
    {
        var battle = pinID == PIN_IN_CONTINUE ? SceneBattle.Instance.OrNull()?.Battle : null;
        // Stores positions in AllUnits, not unit ids, of dead units that belong to a player.
        // Giving up, or having no battle, leaves battle null and so stores an empty list, which
        // clears an earlier choice.
        GlobalVars.SelectedMultiPlayerUnitIDs = [.. (battle?.Units ?? []).Where(static unit => unit is { OwnerPlayerIndex: > 0, IsDead: true }).Select(unit => battle!.AllUnits.IndexOf(unit))];
        GlobalVars.SelectedMultiPlayContinue = pinID == PIN_IN_CONTINUE ? GlobalVars.EMultiPlayContinue.CONTINUE : GlobalVars.EMultiPlayContinue.CANCEL;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

[Pin(PIN_IN_CHECK, "exist", Input), Pin(PIN_OUT_YES, "yes", Output), Pin(PIN_OUT_NO, "no", Output)]
public class FlowNode_MultiPlayFirstContact : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_YES = 1, PIN_OUT_NO = 2;

    public override void OnActivate(int pinID) => ActivateOutputLinks(SceneBattle.Instance.OrNull() is { FirstContact: > 0 } ? PIN_OUT_YES : PIN_OUT_NO);
}
