/*
 * Holds the windows that accompany a sale: the choice of a count, the confirmation and the result.
 * The first two work on GlobalVars.SelectSellItem and SellItemList, which must be set before they
 * refresh. The count window changes the pick and the list in place, so whoever lent them sees the
 * result without any handing back. The result window is reached through its Instance and filled
 * from the server's answer.
 */
namespace VIDA;

/// <summary>Asks how many of a stack to sell.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PIN_OUT_DECIDED, "決定", PinTypes.Output, 100)]
[Pin(PIN_OUT_CANCELLED, "キャンセル", PinTypes.Output, 101)]
public class ShopSellSelectNumWindow : ShopPanel
{
    public const int PIN_IN_REFRESH = 1, PIN_OUT_DECIDED = 100, PIN_OUT_CANCELLED = 101;

    public Label? TxtTitle, TxtSellItemPriceStr, TxtSellNumStr, TxtSellTotalPriceStr, TxtDecide;
    public Slider SellNumSlider;
    public Button BtnDecide, BtnCancel, BtnPlus, BtnMinus;

    private SellItem? pick;
    private List<SellItem> picks = [];
    private int mSaveSellNum;

    /// <summary>No more than the purse has room for.</summary>
    public static int MostOf(SellItem pick, List<SellItem> picks)
    {
        if (GlobalVars.ShopType == EShopType.AwakePiece) return pick.item.Num;
        // The purse ends at int.MaxValue. The other picks' prices take up room, but this pick's
        // own doesn't, as its count is just being chosen. With 2,147,483,000 gold, no other picks
        // and a price of 100, the room is 647, which allows 6 pieces.
        long room = int.MaxValue - picks.Where(other => other != pick).Sum(static other => other.Price) - Player.Gold;
        // A price of 0 would divide by zero, so such a stack gives 0. A room below zero is clamped
        // to 0 as well.
        return pick.item.Sell == 0 ? 0 : (int)Math.Clamp(room / pick.item.Sell, 0, pick.item.Num);
    }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
    }

    public void Refresh()
    {
        // The count found here is what OnCancel goes back to, so each refresh moves that point to
        // the current count.
        if (GlobalVars.SelectSellItem is not { } chosen) return;
        (pick, picks, mSaveSellNum) = (chosen, GlobalVars.SellItemList ?? [], chosen.num);
        (SellNumSlider.Max, SellNumSlider.Value) = (MostOf(pick, picks), mSaveSellNum);
        DataSource.Bind(GameObject, pick);
        DataSource.Bind(GameObject, pick.item);
        GameParameter.UpdateAll(GameObject);
    }

    public void OnSellNumChanged(float value)
    {
        // Written straight into the shared pick, so that prices shown follow the slider; OnCancel
        // has to undo it.
        pick?.num = (int)value;
        GameParameter.UpdateAll(GameObject);
    }

    public void OnAddNum() => SellNumSlider.Value++;

    public void OnRemoveNum() => SellNumSlider.Value--;

    public void OnAll() => SellNumSlider.Value = SellNumSlider.Max;

    public void OnDecide()
    {
        // A count of 0 means taking the stack out, and Remove does nothing if it wasn't picked.
        // Otherwise the pick is added, unless the list already has it, so that it is never listed
        // twice.
        if (pick is { num: < 1 })
        {
            pick.Reset();
            picks.Remove(pick);
        }
        else if (pick != null && !picks.Contains(pick)) picks.Add(pick);
        ActivateOutputLinks(PIN_OUT_DECIDED);
    }

    public void OnCancel()
    {
        // The list needs no undoing, because only OnDecide changes it.
        pick?.num = mSaveSellNum;
        ActivateOutputLinks(PIN_OUT_CANCELLED);
    }

    protected override void Start()
    {
        Say(TxtTitle, GlobalVars.ShopType == EShopType.AwakePiece ? "sys.MARKET_TRADE_IN" : "sys.SHOP_SELL_SELECTNUM_TITLE");
        Say(TxtSellItemPriceStr, "sys.SELL_PRICE");
        Say(TxtSellNumStr, "sys.SELL_NUM");
        Say(TxtSellTotalPriceStr, "sys.SELL_PRICE");
        Say(TxtDecide, "sys.CMD_DECIDE");
        BtnDecide.Clicked.Add(OnDecide);
        BtnCancel.Clicked.Add(OnCancel);
        BtnPlus.Clicked.Add(OnAddNum);
        BtnMinus.Clicked.Add(OnRemoveNum);
        Refresh();
        // Added after Refresh, so that setting up the slider's range and value can't write into
        // the pick's count.
        SellNumSlider.Changed.Add(OnSellNumChanged);
    }
}

/// <summary>Lists the picks once more, with a warning if something rare is among them.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 1)]
public class ShopSellConfirmWindow : ShopPanel
{
    public const int PIN_IN_REFRESH = 1;

    public RectTransform? ItemLayoutParent;
    public GameObject ItemTemplate;
    public Label? TxtCaution;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
    }

    public void Refresh()
    {
        var picks = GlobalVars.SellItemList ?? [];
        // Valuables that exist only to become gold don't call for the warning, however rare they
        // are.
        GameUtility.SetGameObjectActive(TxtCaution, picks.Exists(static pick => pick.item is { Rarity: > 1, ItemType: not EItemType.GoldConvert }));
        // Each row gets an item made for display with the count to sell, so the player's own stack
        // isn't shown with its full count.
        ItemTemplate.Repeat(picks, static (row, pick) => DataSource.Bind(row, ItemData.CreateItemDataForDisplay(pick.item.ItemID!, pick.num)), ItemLayoutParent);
        DataSource.Bind(GameObject, picks);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Awake() => Show(ItemTemplate, false);

    protected override void Start() => Refresh();
}

/// <summary>What the sale of all valuables brought. It shows once there is something to tell.</summary>
public class ItemConvertSellAllWindow : Component
{
    public Transform? ItemLayout;
    public GameObject ItemTemplate;
    public Label ConvertItemName, ConvertItemNum, ConvertResult;
    public GameObject? RemainItemObject;

    /// <summary>
    /// The answer may fill the window before Start runs; without this, Start would hide it again.
    /// </summary>
    private bool filled;

    public static ItemConvertSellAllWindow? Instance { get; private set; }

    public void SetSellItemList(Json_ItemSellConvertList?[]? sold, int isRemain)
    {
        // An empty answer leaves the window as it is, hidden if it was never filled.
        if (sold is not { Length: > 0 }) return;
        filled = true;
        GameObject.SetActive(true);
        long gold = 0;
        ItemTemplate.ClearCopies();
        foreach (var entry in sold.OfType<Json_ItemSellConvertList>())
        {
            // An item unknown to the master data gets no row, and its gold is missing from the
            // total.
            if (GameManager.Instance.MasterParam.GetItemParam(entry.iname, false) is not { } item) continue;
            (ConvertItemName.Text, ConvertItemNum.Text) = (item.name, Written.Number(entry.sellNum));
            ItemTemplate.AddCopy(item, ItemLayout); // with the words that the template bears now
            gold += entry.sellGold;
        }
        ConvertResult.Text = LocalizedText.Get("sys.CONVERT_TO_GOLD", gold);
        GameUtility.SetGameObjectActive(RemainItemObject, isRemain != 0);
    }

    protected override void Awake()
    {
        Instance = this;
        ItemTemplate.SetActive(false);
    }

    protected override void Start() => GameObject.SetActive(filled);

    protected override void OnDestroy()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
    }
}
