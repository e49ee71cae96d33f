/*
 * Runs a gem shop window in which Kinds, mTabs and the input pins share one order, so a position
 * in one stands for the same shop in the others. An input pin sets up the tabs and then selects
 * one; a click goes through OnClickTab. Both paths lead to RefreshShopList, which keeps the shop
 * in mShop, updates the period and the notice button and raises CHANGE_TAB. GetProduct filters the
 * loaded products by mShop, so it follows the last choice.
 */
using static VIDA.PaymentManager;
using Vrn.Purchase.Platform;

namespace VIDA;

/// <summary>A gem shop whose tabs are those of the master data.</summary>
[Pin(PIN_INPUT_INIT_TAB_COIN, "InitTabCoin", PinTypes.Input, PIN_INPUT_INIT_TAB_COIN)]
[Pin(PIN_INPUT_INIT_TAB_EXPANSION, "InitTabExpansion", PinTypes.Input, PIN_INPUT_INIT_TAB_EXPANSION)]
[Pin(PIN_INPUT_INIT_TAB_LIMITED, "InitTabLimited", PinTypes.Input, PIN_INPUT_INIT_TAB_LIMITED)]
[Pin(PIN_INPUT_INIT_TAB_COLLABO, "InitTabCollabo", PinTypes.Input, PIN_INPUT_INIT_TAB_COLLABO)]
[Pin(PIN_INPUT_INIT_TAB_DRAVO, "InitTabDravo", PinTypes.Input, PIN_INPUT_INIT_TAB_DRAVO)]
[Pin(PIN_INPUT_INIT_TAB_FREE1, "InitTabFree1", PinTypes.Input, PIN_INPUT_INIT_TAB_FREE1)]
[Pin(PIN_INPUT_INIT_TAB_FREE2, "InitTabFree2", PinTypes.Input, PIN_INPUT_INIT_TAB_FREE2)]
[Pin(PIN_INPUT_INIT_TAB_FREE3, "InitTabFree3", PinTypes.Input, PIN_INPUT_INIT_TAB_FREE3)]
[Pin(PIN_OUTPUT_OPEN_URL, "URL OPEN", PinTypes.Output, PIN_OUTPUT_OPEN_URL), Pin(PIN_OUTPUT_CLOSE_ME, "Close me", PinTypes.Output, PIN_OUTPUT_CLOSE_ME)]
public partial class BuyCoinManager : ShopPanel
{
    /// <summary>
    /// The inputs must run from 1 to 8 without gaps, because Activated turns a pin into an index by
    /// subtraction.
    /// </summary>
    public const int PIN_INPUT_INIT_TAB_COIN = 1, PIN_INPUT_INIT_TAB_EXPANSION = 2, PIN_INPUT_INIT_TAB_LIMITED = 3, PIN_INPUT_INIT_TAB_COLLABO = 4;
    public const int PIN_INPUT_INIT_TAB_DRAVO = 5, PIN_INPUT_INIT_TAB_FREE1 = 6, PIN_INPUT_INIT_TAB_FREE2 = 7, PIN_INPUT_INIT_TAB_FREE3 = 8;
    public const int PIN_OUTPUT_OPEN_URL = 100, PIN_OUTPUT_CLOSE_ME = 999;

    /// <summary>The flow variable with the address of the tab's page.</summary>
    public const string BUYCOIN_URL_KEY = "BUYCOIN_URL";

    private static readonly BuyCoinShopType[] Kinds =
    [
        BuyCoinShopType.COIN, BuyCoinShopType.EXPANSION, BuyCoinShopType.LIMITED, BuyCoinShopType.COLLABO, BuyCoinShopType.DRAVO,
        BuyCoinShopType.FREE1, BuyCoinShopType.FREE2, BuyCoinShopType.FREE3,
    ];

    /// <summary>In the order of the inputs.</summary>
    public GameObject?[] mTabs = [];

    public GameObject? mPeriod, mNoticeButton;
    public Label? mPeriodText;

    /// <summary>
    /// Null until a tab is chosen, and also when the chosen kind has no shop in the master data.
    /// </summary>
    private BuyCoinShopParam? mShop;
    private Json_BuyCoinSteps[] mBuycoinSteps = [];

    public static BuyCoinManager? Instance { get => field.OrNull(); private set; }

    /// <summary>
    /// A product without an ID passes whatever its count; one with an ID fails only at exactly 0,
    /// so a negative count passes.
    /// </summary>
    public static bool GetProductBuyConfirm(Product? product) => product != null && (string.IsNullOrEmpty(product.ID) || product.remainNum != 0);

    /// <summary>
    /// Null means either that no products are loaded or that none has this ID.
    /// </summary>
    public static Product? GetProductByProductId(string id) => FlowNode_PaymentGetProducts.Products?.FirstOrDefault(product => product.productID == id);

    public override void Activated(int pinID)
    {
        if (pinID is < PIN_INPUT_INIT_TAB_COIN or > PIN_INPUT_INIT_TAB_FREE3) return;
        Init();
        // Pin 3 gives index 2, which is LIMITED.
        SelectedToggleTab(Kinds[pinID - PIN_INPUT_INIT_TAB_COIN]);
    }

    public void OnClickTab(GameObject tab)
    {
        // An object outside mTabs gives -1 and is ignored. Kinds must be at least as long as
        // mTabs, or the index would run past its end.
        if (Array.IndexOf(mTabs, tab) is >= 0 and int place && Master.GetBuyCoinShopParam(Kinds[place]) is var shop && shop != mShop) RefreshShopList(shop);
    }

    /// <summary>The products of the chosen tab.</summary>
    public Product[]? GetProduct() => ProductsOf(mShop);

    /// <summary>
    /// Two lookups: the first step entry with this product ID gives an id, and the step-up
    /// parameter of that id must belong to the shop.
    /// </summary>
    public bool IsStepUpProductId(BuyCoinShopParam shop, Product product) =>
        Array.Find(mBuycoinSteps, step => step?.product_id == product.productID) is { } current &&
        BuyCoinStepUpParam.GetBuyCoinStepUpParam(current.id)?.shop_id == shop.ShopId;

    public void SetUpBuyCoinSteps(Json_BuyCoinSteps[]? steps) => mBuycoinSteps = steps ?? [];

    public void OnClickURLButton()
    {
        FlowNode_Variable.Set(BUYCOIN_URL_KEY, mShop?.Url ?? "");
        ActivateOutputLinks(PIN_OUTPUT_OPEN_URL);
    }

    public void CloseMe() => ActivateOutputLinks(PIN_OUTPUT_CLOSE_ME);

    protected override void Awake()
    {
        Instance = this;
        Show(mNoticeButton, false);
        foreach (var tab in mTabs)
        {
            tab.OrNull()?.Get<Toggle>()?.Changed.Add(on =>
            {
                if (on) OnClickTab(tab!);
            });
        }
    }

    /// <summary>
    /// A null shop matches nothing and gives an empty array; the result is null only while no
    /// products are loaded.
    /// </summary>
    private Product[]? ProductsOf(BuyCoinShopParam? shop) =>
        FlowNode_PaymentGetProducts.Products?.Where(product => shop != null && (product.Record?.ShopId == shop.ShopId || IsStepUpProductId(shop, product))).ToArray();

    private void Init()
    {
        // Zip stops at the shorter list, so a window may have fewer than eight tabs.
        foreach (var (kind, tab) in Kinds.Zip(mTabs))
        {
            var shop = Master.GetBuyCoinShopParam(kind);
            // COIN shows even without a shop. DRAVO needs both a shop and IsDravoBuy.
            Show(tab, (shop != null || kind == BuyCoinShopType.COIN) && (kind != BuyCoinShopType.DRAVO || FlowNode_IsDravoBuy.IsDravoBuy()));
            if (tab && !string.IsNullOrEmpty(shop?.DisplayName))
                foreach (var caption in tab!.AllInChildren<Label>(inactive: true)) Say(caption, shop.DisplayName);
        }
    }

    private void SelectedToggleTab(BuyCoinShopType kind)
    {
        // First the list: the tab, once on, asks for its own only if another is shown.
        RefreshShopList(Master.GetBuyCoinShopParam(kind));
        GetTabObject(kind)?.Get<Toggle>()?.IsOn = true;
    }

    /// <summary>
    /// A kind without a tab gives null, as an index of -1 or past the end yields the default.
    /// </summary>
    private GameObject? GetTabObject(BuyCoinShopType kind) => mTabs.ElementAtOrDefault(Array.IndexOf(Kinds, kind)).OrNull();

    private void RefreshShopList(BuyCoinShopParam? shop)
    {
        // Set before CHANGE_TAB is raised, so a listener that calls GetProduct gets the new shop's
        // products.
        mShop = shop;
        // The pattern fails on null, so the period is hidden without a shop as well as for one
        // that is always open.
        Show(mPeriod, shop is { AlwaysOpen: false });
        Show(mNoticeButton, !string.IsNullOrEmpty(shop?.Url));
        if (shop == null) return;
        Say(mPeriodText, "sys.BUYCOIN_PERIOD", Moment(shop.BeginAt), Moment(shop.EndAt));
        GlobalEvent.Invoke("CHANGE_TAB", this);

        static string Moment(long at) => Written.DatedInFull("sys.BUYCOIN_PERIODTIME", TimeManager.FromUnixTime(at));
    }
}
