/*
 * Runs the guild's shop as a row of tabs, one per stall. The list request first hands over the
 * stalls through EntryShopList and the first stall's offers through SetCurrentShopData; the Init
 * pin then builds the tabs and chooses the first stall. A tap goes through SetGlobalVarsShopData,
 * which moves the shared choice, and then fires Selected so that the graph can go on. The static
 * methods work on the one registered Instance and report failure or do nothing without it.
 */
using Shops = VIDA.JSON_ShopListArray.Shops;

namespace VIDA;

/// <summary>The guild's shop: a tab for each of its stalls. It keeps the chosen one where the shelves and the requests look for it.</summary>
[Pin(PIN_IN_INIT, "Init", PinTypes.Input, 1)]
[Pin(PIN_OUT_INIT_FINISHED, "Finished", PinTypes.Output, 101)]
[Pin(PIN_OUT_NO_SHOP_LIST, "No shops", PinTypes.Output, 102)]
[Pin(PIN_OUT_CATEGORY_SELECTED, "Selected", PinTypes.Output, 111)]
public class TessalineShopManager : ShopPanel
{
    public const int PIN_IN_INIT = 1, PIN_OUT_INIT_FINISHED = 101, PIN_OUT_NO_SHOP_LIST = 102, PIN_OUT_CATEGORY_SELECTED = 111;

    public GameObject? WindowCategory, WindowShop, GoCategoryParent;
    public TessalineShopItemCategory? TemplateCategory;
    public ScrollView? SrControllerShop;

    private List<TessalineShopItemCategory> tabs = [];
    private Shops[] mShopArray = [];
    private LimitedShopListItem? mShopItem;

    public static TessalineShopManager? Instance { get; private set; }

    public static bool EntryShopList(Shops[]? shops)
    {
        if (!Instance || shops == null) return false;
        Instance!.mShopArray = shops;
        return true;
    }

    /// <summary>
    /// Field and global are cleared together: if mShopItem stayed, SetGlobalVarsShopData could take
    /// the same stall for already chosen and skip it.
    /// </summary>
    public static void ClearGlobalLimitedShopItemInfo()
    {
        if (Instance == null) return;
        (GlobalVars.LimitedShopItem, Instance.mShopItem) = (null, null);
        GameManager.GetInstanceIfInitialized()?.Player.SetLimitedShopData(new LimitedShopData());
    }

    /// <summary>
    /// Writes into the player's existing shop data. False without a manager or a lineup, or if
    /// reading fails.
    /// </summary>
    public static bool SetCurrentShopData(Json_LimitedShopResponse? lineup) => Instance && lineup != null && Player.GetLimitedShopData().Deserialize(lineup);

    /// <summary>
    /// The stall's place counted from 0, or -1 if it is unknown or there is no manager.
    /// </summary>
    public static int GetShopListIndex(Shops? shop) => Instance && shop != null ? Array.IndexOf(Instance!.mShopArray, shop) : -1;

    public static bool IsExistLimitedShopData() => Instance && Player.GetLimitedShopData().items.Count > 0;

    public bool IsExistShopList() => mShopArray.Length > 0;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_INIT) return;
        Init();
        // Finished needs both a list of stalls and offers that have already been read.
        if (!IsExistShopList()) ActivateOutputLinks(PIN_OUT_NO_SHOP_LIST);
        else if (IsExistLimitedShopData()) ActivateOutputLinks(PIN_OUT_INIT_FINISHED);
    }

    public void Init()
    {
        // Both buttons of a tab lead to the same handler, so a locked stall can be chosen and
        // looked at too.
        tabs = TemplateCategory.Repeat(
            mShopArray.Index(), (tab, shop) => tab.SetItem(shop.Index, shop.Item, () => OnTapCategoryItem(tab), () => OnTapCategoryItem(tab)), GoCategoryParent.OrNull()?.Transform);
        // Follows the building of the tabs, because it marks the chosen one among them. With no
        // stalls it gets null and changes nothing.
        SetGlobalVarsShopData(mShopArray.FirstOrDefault());
        Show(WindowCategory, IsExistShopList());
        Show(WindowShop, true);
    }

    /// <summary>False if that one is chosen already.</summary>
    public bool SetGlobalVarsShopData(Shops? shop)
    {
        if (shop == null || mShopItem.OrNull()?.shops == shop) return false;
        foreach (var tab in tabs) tab.SetCurrent(tab.Shop == shop);
        // One component serves for whichever stall is chosen, and the global and the field point
        // to it.
        GlobalVars.LimitedShopItem = mShopItem = this.RequireComponent<LimitedShopListItem>();
        mShopItem.SetShopList(shop);
        return true;
    }

    public void OnTapCategoryItem(TessalineShopItemCategory tab)
    {
        // A tap on the chosen tab neither scrolls nor fires the pin.
        if (!SetGlobalVarsShopData(tab.Shop)) return;
        // Stops any movement and returns to the top, where the vertical position is 1.
        if (SrControllerShop) (SrControllerShop!.Velocity, SrControllerShop.NormalizedPosition) = (default, new(0, 1));
        ActivateOutputLinks(PIN_OUT_CATEGORY_SELECTED);
    }

    protected override void Awake()
    {
        // The first manager stays registered; a later one doesn't replace it.
        if (!Instance) Instance = this;
        Show(WindowCategory, false);
        Show(WindowShop, false);
    }

    protected override void OnDestroy()
    {
        // Only the registered manager may clear the shared choice. Another one's end would
        // otherwise wipe the shop in use.
        if (!ReferenceEquals(Instance, this)) return;
        ClearGlobalLimitedShopItemInfo();
        Instance = null;
    }
}

public class TessalineShopItemCategory : Component
{
    public Label? TextTitle;
    public GameObject? GoActive, GoLocked;
    public Button? BtnLock, BtnSelect;

    public int Index { get; private set; }
    public Shops? Shop { get; private set; }

    public void SetItem(int index, Shops? shop, Action select, Action locked)
    {
        if (index < 0 || shop == null) return;
        (Index, Shop) = (index, shop);
        // The title stands twice, on the tab and inside its active look. That look may be switched
        // off at this time, so the search includes inactive objects.
        if (shop.info != null)
            foreach (var side in new[] { TextTitle, GoActive.OrNull()?.InChildren<Label>(inactive: true) }) GameUtility.SetText(side, shop.info.title);
        // Shown as locked when unlock is 0 and also when the info is missing.
        GameUtility.SetGameObjectActive(GoLocked, shop.info is not { unlock: not 0 });
        // Handlers are added and not replaced, so SetItem is meant to be called once per tab.
        BtnLock.OrNull()?.Clicked.Add(locked);
        BtnSelect.OrNull()?.Clicked.Add(select);
    }

    public void SetCurrent(bool current) => GameUtility.SetGameObjectActive(GoActive, current);
}
