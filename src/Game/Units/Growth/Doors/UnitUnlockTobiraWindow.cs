/*
 * Shows the price and conditions of the front door and asks for it to be opened. Refresh fills the
 * window, Decide fires the request pin, and the window stays until the success pin arrives, when
 * it closes and calls OnUnlocked.
 */
namespace VIDA;

/// <summary>What a unit's front door asks for.</summary>
[Pin(PIN_OUT_UNLOCK, "真理覚醒開放", PinTypes.Output)]
[Pin(PIN_IN_UNLOCKED, "真理覚醒開放成功", PinTypes.Input)]
public class UnitUnlockTobiraWindow : MaterialWindow
{
    public const int PIN_OUT_UNLOCK = 100, PIN_IN_UNLOCKED = 110;

    public UnitTobiraConditionsItem ConditionTemplate;

    public Action? OnUnlocked { get; set; }

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_UNLOCKED) return;
        Close();
        OnUnlocked?.Invoke();
    }

    public void Refresh(UnitData unit)
    {
        // The front door has a single step, from level 0 to 1.
        var (gold, materials) = TobiraUtility.CostOf(unit, TobiraParam.Category.Unlock, 0, 1);
        bool isGrown = unit.Rarity >= unit.UnitParam.raremax;
        bool meetsAll = unit.MeetsTobiraConditions(TobiraParam.Category.Unlock, out var missing);
        // Only the first reason that applies is named: rarity, then unit level, then anything
        // else. The text is empty when the rarity is reached and nothing is missing.
        ShowCost(gold, materials, !isGrown ? LocalizedText.Get("sys.TOBIRA_CONDS_ERR_RARITY")
            : missing.Exists(static error => error.Type == UnitData.TobiraConditioError.ErrorType.UnitLevel) ? LocalizedText.Get("sys.TOBIRA_CONDS_ERR_UNIT_LV", TobiraUtility.GetTobiraUnlockLevel(unit.UnitID!))
            : meetsAll ? "" : LocalizedText.Get("sys.TOBIRA_CONDS_ERR_OTHER"));
        ConditionTemplate.RepeatFor(unit, TobiraParam.Category.Unlock);
    }

    protected override void Decide() => Fire(PIN_OUT_UNLOCK);
}
