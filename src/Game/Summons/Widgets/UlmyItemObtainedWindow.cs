/*
 * Compares the coins held with the count noted in GlobalVars.LocalSummonCoin, which it only reads,
 * and fills both labels before the success pin fires.
 */
namespace VIDA;

/// <summary>Tells how many summon coins have come since they were last counted.</summary>
[Pin(PIN_IN_CHECK, "CheckSummonCoinObtain", PinTypes.Input), Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output), Pin(PIN_OUT_FAIL, "Fail", PinTypes.Output)]
public class UlmyItemObtainedWindow : Screen
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAIL = 11;

    public Label textAmount, textItem;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_CHECK) return;
        int amount = Player.GetItemAmount(GlobalVars.SummonCoinIName) - GlobalVars.LocalSummonCoin;
        // 120 held against 100 noted gives 20; no gain, or a coin unknown to the master data,
        // leaves the labels untouched.
        if (amount <= 0 || Master.GetItemParam(GlobalVars.SummonCoinIName, false) is not { } coin)
        {
            Fire(PIN_OUT_FAIL);
            return;
        }
        (textAmount.Text, textItem.Text) = (Written.Signed(amount), coin.name);
        Fire(PIN_OUT_SUCCESS);
    }
}
