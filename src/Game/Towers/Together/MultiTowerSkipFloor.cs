/*
 * Lets the player choose a floor of the common tower to skip to, and confirm its price. Activating
 * the screen fills it with an item for each floor the hub offers; a tap keeps that item's floor in
 * SelectFloor and fires the output pin. The confirm node reads the choice through the static
 * Instance, so the screen has to stay enabled until then. It only asks and reports the answer by
 * pin; it takes no coins itself.
 */
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>The floors from which the player may go on, since an earlier climb came as far.</summary>
[Pin(PIN_IN_INIT, "有効化", Input), Pin(PIN_OUT_SELECTED, "セレクトした", Output)]
public class MultiTowerSkipFloorSel : Screen
{
    public const int PIN_IN_INIT = 1, PIN_OUT_SELECTED = 101;

    public MultiTowerSkipFloorItem? SelBaseItem;

    public static MultiTowerSkipFloorSel? Instance { get; private set; }

    public int SelectFloor { get; private set; } = -1;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_INIT) return;
        // Drops the choice of an earlier visit; -1 is no floor, and the skip request accepts only
        // numbers above 0.
        SelectFloor = -1;
        SelBaseItem.Repeat(Hub.GetMTSkipFloorList().OrderDescending(), (item, floor) => item.SetItem(floor, OnSelectFloor));
    }

    /// <summary>
    /// The first screen enabled holds Instance. A second one does not replace it, and OnDisable
    /// clears it only for the holder.
    /// </summary>
    protected override void OnEnable() => Instance = Instance.OrNull() ?? this;

    protected override void OnDisable() => Instance = Instance == this ? null : Instance;

    private void OnSelectFloor(MultiTowerSkipFloorItem item)
    {
        SelectFloor = item.Floor;
        Fire(PIN_OUT_SELECTED);
    }
}

public class MultiTowerSkipFloorItem : Component
{
    public Label? TextValue, Price;
    public VIDA_Button? SelectBtn;

    public int Floor { get; private set; }

    /// <summary>Each floor on the way is paid for.</summary>
    public static int PriceOf(int floor) => GameManager.Instance.MasterParam.FixParam.MTSkipCost * (floor - GameManager.Instance.GetMTChallengeFloor() + 1);

    public void SetItem(int floor, Action<MultiTowerSkipFloorItem> action)
    {
        Floor = floor;
        GameUtility.SetText(TextValue, LocalizedText.Get("sys.MULTI_TOWER_HIERARCHY", floor));
        // With the challenge floor at 5, floor 8 costs 8 - 5 + 1 = 4 times MTSkipCost, since floor
        // 5 itself is also paid for.
        GameUtility.SetText(Price, PriceOf(floor));
        Popup.Bind(SelectBtn, () => action(this));
    }
}

/// <summary>Tells what the way to the chosen floor costs, and asks.</summary>
[Pin(PIN_IN_OPEN, "Open Popup", Input), Pin(PIN_OUT_OK, "Skipped", Output), Pin(PIN_OUT_LACK_COINS, "Lack Coins", Output), Pin(PIN_OUT_CANCEL, "Canceld", Output)]
public class FlowNode_MP_MultiTowerSkipFloorConfirm : FlowNode
{
    public const int PIN_IN_OPEN = 1, PIN_OUT_OK = 101, PIN_OUT_LACK_COINS = 102, PIN_OUT_CANCEL = 110;

    /// <summary>The window's file.</summary>
    public string ResourcePath = "";

    private bool mIsOpen;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_OPEN || mIsOpen) return;
        int floor = MultiTowerSkipFloorSel.Instance.OrNull()?.SelectFloor ?? 0, price = MultiTowerSkipFloorItem.PriceOf(floor);
        int coins = GameManager.Instance.Player.Coin;
        // Price and coins are those read on opening. Coins equal to the price are enough; one less
        // leaves by PIN_OUT_LACK_COINS, though the player said yes.
        var window = UIUtility.ConfirmBox(AssetManager.Load<MultiTowerSkipFloor_YN_Flx>(ResourcePath), LocalizedText.Get("sys.MULTI_TOWER_SKIP_CONFIRM", price, floor),
            _ => Answer(coins < price ? PIN_OUT_LACK_COINS : PIN_OUT_OK), _ => Answer(PIN_OUT_CANCEL));
        // Stays false when no window came up, or the node would ignore further open pins with no
        // answer to release it.
        mIsOpen = window is not null;
        GameUtility.SetText(window?.HaveCoin, coins);
    }

    private void Answer(int pin)
    {
        mIsOpen = false;
        ActivateOutputLinks(pin);
    }
}

/// <summary>A question that also says what the player has.</summary>
public class MultiTowerSkipFloor_YN_Flx : Win_Btn_DecideCancel_FL_C
{
    public Label? HaveCoin;
}
