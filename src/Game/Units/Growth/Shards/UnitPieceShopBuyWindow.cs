/*
 * Lists the offers of the shard stall that belong to units the player owns and that pass the
 * element tab, the filter and the sort order. Pins, tabs and SetSortMethod each change one of
 * these settings and then call the private Refresh, which rebuilds the whole list from the
 * player's shop data. A click on a row leaves its offer in GlobalVars and fires the pin that opens
 * the buying popup; the Bought pin then brings control back to Refresh.
 */
using static VIDA.GameUtility;

namespace VIDA;

/// <summary>The shard stall: shards of everybody in the crew, for tokens. What narrows the list of units narrows it too.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_IN_BOUGHT, "Bought", PinTypes.Input)]
[Pin(PIN_IN_FILTER_WINDOW_OPEN, "Filter Window Open", PinTypes.Input)]
[Pin(PIN_IN_FILTER_WINDOW_CLOSE, "Filter Window Close", PinTypes.Input)]
[Pin(PIN_IN_FILTER_WINDOW_OK, "Filter Decide", PinTypes.Input)]
[Pin(PIN_IN_FILTER_WINDOW_ALL, "Filter Toggle All", PinTypes.Input)]
[Pin(PIN_IN_FILTER_WINDOW_CLEAR, "Filter Toggle Clear", PinTypes.Input)]
[Pin(PIN_OUT_OPEN_POPUP, "Buy Window Open", PinTypes.Output)]
[Pin(PIN_OUT_NEW_DAY, "New day", PinTypes.Output)]
public class UnitPieceShopBuyWindow : DayScreen, ISortableList
{
    public const int PIN_IN_REFRESH = 1, PIN_IN_BOUGHT = 3, PIN_OUT_OPEN_POPUP = 100, PIN_OUT_NEW_DAY = 110;
    public const int PIN_IN_FILTER_WINDOW_OPEN = 21, PIN_IN_FILTER_WINDOW_CLOSE = 22, PIN_IN_FILTER_WINDOW_OK = 23;
    public const int PIN_IN_FILTER_WINDOW_ALL = 25, PIN_IN_FILTER_WINDOW_CLEAR = 26;
    public const string FilterPath = "UI/Shop/UnitPieceFilter";

    public UnitPieceShopBuyList Template;
    public Label TextCoinNum;

    /// <summary>Says that the filter or the tab leaves nobody.</summary>
    public GameObject NobodyFits;

    /// <summary>All, and then one for each element.</summary>
    public Toggle[] Tabs = [];
    public ScrollView Scroll;

    /// <summary>On the filter's button while it hides anybody.</summary>
    public GameObject mFilterImageOn;

    private EElement mElement;
    private UnitSortModes mSortType = UnitSortModes.Rarity;
    private bool mIsAscending;
    private UnitFilterSwitches? mFilterWindow;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            // Kept for the other filter pins, which act on this window and do nothing if none was
            // opened.
            case PIN_IN_FILTER_WINDOW_OPEN: mFilterWindow = Popup.Open<UnitFilterSwitches>(FilterPath, this); break;
            case PIN_IN_FILTER_WINDOW_CLOSE: mFilterWindow.OrNull()?.Close(); break;
            case PIN_IN_FILTER_WINDOW_ALL: mFilterWindow.OrNull()?.FilterAllSet(); break;
            case PIN_IN_FILTER_WINDOW_CLEAR: mFilterWindow.OrNull()?.FilterAllClr(); break;
            case PIN_IN_FILTER_WINDOW_OK:
                // Must come before Refresh, which loads the filter anew and would otherwise still
                // list by the old one.
                mFilterWindow.OrNull()?.SavePrefs();
                mFilterWindow.OrNull()?.Close();
                Refresh(keepScrollPos: false);
                break;
            // Only a purchase keeps the scroll position, so that the player stays at the row just
            // bought.
            default: Refresh(keepScrollPos: pinID == PIN_IN_BOUGHT); break;
        }
    }

    public void SetSortMethod(string? method, bool ascending, string[]? filters)
    {
        mIsAscending = ascending;
        // TryParse writes the enum's default on failure, so an unknown or null method has to be
        // set back to Rarity by hand.
        if (!Enum.TryParse(method, out mSortType)) mSortType = UnitSortModes.Rarity;
        Refresh(keepScrollPos: false);
    }

    protected override void Start()
    {
        foreach (var (i, tab) in Tabs.Index())
        {
            tab.Changed.Add(isOn =>
            {
                // The tab being switched off is passed over; the one switched on redraws the list.
                if (!isOn) return;
                // The index is cast straight to the element, so Tabs must stand in the order of
                // EElement's values, with the tab for all at None.
                mElement = (EElement)i;
                Refresh(keepScrollPos: false);
            });
        }
    }

    /// <summary>With a month, all that it offered ends.</summary>
    protected override void BeginDay() => Fire(PIN_OUT_NEW_DAY);

    private static int GetSortPriority(UnitData unit, UnitSortModes type) => type switch
    {
        UnitSortModes.Level => unit.Lv,
        UnitSortModes.Awake => unit.AwakeLv,
        UnitSortModes.Piece => unit.GetPieces(),
        _ => unit.UnitParam.rare,
    };

    /// <summary>What can still be bought comes first, whatever the player sorts by.</summary>
    private void Refresh(bool keepScrollPos)
    {
        var filter = FilterUtility.Load_UnitFilter();
        // Set before the early return below, so the mark is right even while there are no offers
        // yet.
        mFilterImageOn.SetActive(!filter.IsDisableFilterAll());
        if (Player.UnitPieceShopData.CostIName == "") return; // what it sells has not come yet
        SetPossessionCoinParam();
        // Each shard id is traced to its unit, and offers for units not owned drop out. False
        // sorts before true, which puts sold out offers last. Descending order negates the
        // priority: rarities 3 and 5 become -3 and -5, so 5 comes first. Equal ones keep the order
        // of ShopItems.
        var offers = (from offer in Player.UnitPieceShopData.ShopItems
                      let unit = Player.FindUnitDataByUnitID(Master.GetUnitParamForPiece(offer.IName, false)?.iname)
                      where unit != null && (mElement == EElement.None || unit.UnitParam.element == mElement) && FilterUtility.MatchCondition(unit.UnitParam, filter)
                      let priority = GetSortPriority(unit, mSortType)
                      orderby offer.IsSoldOut, mIsAscending ? priority : -priority
                      select offer).ToList();
        NobodyFits.SetActive(offers.Count == 0);
        Template.Repeat(offers, (row, offer) =>
        {
            row.SetUp(offer);
            Popup.Bind(row.button, () => OnSelect(offer));
        });
        if (!keepScrollPos) Scroll.Content!.AnchoredPosition = default;
    }

    private void SetPossessionCoinParam() => TextCoinNum.Text = Written.Number(Player.GetItemAmount(Player.UnitPieceShopData.CostIName));

    private void OnSelect(UnitPieceShopItem offer)
    {
        // Set before the pin fires, since the pin itself carries no offer.
        GlobalVars.BuyUnitPieceShopItem = offer;
        Fire(PIN_OUT_OPEN_POPUP);
    }
}
