/*
 * Drives the gem shop: which tabs are shown, which one is open, and what it sells. An input pin or
 * a press on a tab leads to RefreshShopList, which keeps the shop in mShop and raises CHANGE_TAB.
 * Lists then call GetProduct, which filters the loaded products by mShop and the step-up steps.
 * Two smaller panels choose between bundles and gems and offer the membership by itself.
 */
using static VIDA.PaymentManager;

namespace VIDA;

/// <summary>A gem shop whose tabs are those of the master data.</summary>
[Pin(1, "InitTabCoin", PinTypes.Input, 1), Pin(2, "InitTabExpansion", PinTypes.Input, 2), Pin(3, "InitTabLimited", PinTypes.Input, 3)]
[Pin(4, "InitTabCollabo", PinTypes.Input, 4), Pin(5, "InitTabDravo", PinTypes.Input, 5), Pin(6, "InitTabFree1", PinTypes.Input, 6)]
[Pin(7, "InitTabFree2", PinTypes.Input, 7), Pin(8, "InitTabFree3", PinTypes.Input, 8)]
[Pin(100, "URL OPEN", PinTypes.Output, 100), Pin(999, "Close me", PinTypes.Output, 999)]
public partial class BuyCoinManager : ShopPanel
{
    /// <summary>
    /// The place in this array ties three things together: input pin, kind and tab. Pin 3 means
    /// index 2, so LIMITED and mTabs[2]. Change the pins, this array and mTabs only together.
    /// </summary>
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
    /// Null when the open tab has no shop in the master data; GetProduct then gives an empty array.
    /// </summary>
    private BuyCoinShopParam? mShop;
    private Json_BuyCoinSteps[] mBuycoinSteps = [];

    public static BuyCoinManager? Instance { get => field.OrNull(); private set; }

    /// <summary>
    /// Only a remainNum of exactly 0 is refused, so 3 and -1 both pass. A product whose ID is null
    /// passes whatever its number.
    /// </summary>
    public static bool GetProductBuyConfirm(Product? product) => product != null && (product.ID == null || product.remainNum != 0);

    public static Product? GetProductByProductId(string id) => FlowNode_PaymentGetProducts.Products?.FirstOrDefault(product => product.productID == id);

    public override void Activated(int pinID)
    {
        if (pinID < 1 || pinID > Kinds.Length) return;
        // Zip stops at the shorter of the two, so a panel with fewer tabs than kinds works. The
        // coin tab is shown even without a shop.
        foreach (var (kind, tab) in Kinds.Zip(mTabs))
        {
            var shop = Master.GetBuyCoinShopParam(kind);
            Show(tab, shop != null || kind == BuyCoinShopType.COIN);
            if (tab && !string.IsNullOrEmpty(shop?.DisplayName))
                foreach (var caption in tab!.AllInChildren<Label>(inactive: true)) Say(caption, shop.DisplayName);
        }
        mTabs.ElementAtOrDefault(pinID - 1).OrNull()?.Get<Toggle>()?.IsOn = true;
        // Refreshed here as well as by the toggle, because the tab or its toggle may be missing.
        RefreshShopList(Master.GetBuyCoinShopParam(Kinds[pinID - 1]));
    }

    public void OnClickTab(GameObject tab)
    {
        // An object that is not a tab gives -1 and is ignored, and so is the tab whose shop is
        // already open.
        if (Array.IndexOf(mTabs, tab) is >= 0 and int place && Master.GetBuyCoinShopParam(Kinds[place]) is var shop && shop != mShop) RefreshShopList(shop);
    }

    /// <summary>The products of the chosen tab.</summary>
    public Product[]? GetProduct() =>
        FlowNode_PaymentGetProducts.Products?.Where(product => mShop != null && (product.Record?.ShopId == mShop.ShopId || IsStepUpProductId(mShop, product))).ToArray();

    /// <summary>
    /// A step-up product belongs to a shop through its current step: the product ID finds the step,
    /// and the step's parameter names the shop.
    /// </summary>
    public bool IsStepUpProductId(BuyCoinShopParam shop, Product product) =>
        Array.Find(mBuycoinSteps, step => step?.product_id == product.productID) is { } current &&
        BuyCoinStepUpParam.GetBuyCoinStepUpParam(current.id)?.shop_id == shop.ShopId;

    /// <summary>
    /// Null becomes an empty array, since Array.Find throws on null.
    /// </summary>
    public void SetUpBuyCoinSteps(Json_BuyCoinSteps[]? steps) => mBuycoinSteps = steps ?? [];

    public void OnClickURLButton()
    {
        // Set before the output fires, so that the flow finds the address there.
        FlowNode_Variable.Set("BUYCOIN_URL", mShop?.Url ?? "");
        ActivateOutputLinks(100);
    }

    public void CloseMe() => ActivateOutputLinks(999);

    protected override void Awake()
    {
        Instance = this;
        Show(mNoticeButton, false);
        foreach (var tab in mTabs)
        {
            tab.OrNull()?.Get<Toggle>()?.Changed.Add(on =>
            {
                // A change of tab also reports the toggle that goes off, which must not reopen its
                // shop.
                if (on) OnClickTab(tab!);
            });
        }
    }

    private void RefreshShopList(BuyCoinShopParam? shop)
    {
        // Set before CHANGE_TAB is raised, because its listeners ask GetProduct for the new tab.
        // Without a shop the method returns early and the event is not raised.
        mShop = shop;
        Show(mPeriod, shop is { AlwaysOpen: false });
        Show(mNoticeButton, !string.IsNullOrEmpty(shop?.Url));
        if (shop == null) return;
        Say(mPeriodText, "sys.BUYCOIN_PERIOD", Moment(TimeManager.FromUnixTime(shop.BeginAt)), Moment(TimeManager.FromUnixTime(shop.EndAt)));
        GlobalEvent.Invoke("CHANGE_TAB", this);

        static string Moment(DateTime at) => LocalizedText.Get("sys.BUYCOIN_PERIODTIME", at.Year, at.Month, at.Day, at.Hour, at.Minute);
    }
}

[Pin(0, "Request", PinTypes.Input, 0), Pin(1000, "Bundles", PinTypes.Output, 1000), Pin(1001, "Gems", PinTypes.Output, 1001)]
public class BuyCoinWindow : ShopPanel
{
    public override void Activated(int pinID)
    {
        // Anything but Gems opens the bundles.
        if (pinID == 0) ActivateOutputLinks(GlobalVars.SelectedPurchaseType == GlobalVars.PurchaseType.Gems ? 1001 : 1000);
    }
}

/// <summary>A button for the membership alone, whatever tab is open. Members don't need it.</summary>
[Pin(0, "表示", PinTypes.Input, 0), Pin(100, "選択された", PinTypes.Output, 100)]
public class ProductPremium : ShopPanel
{
    public ListItemEvents? PremiumButton;

    public override void Activated(int pinID)
    {
        if (pinID != 0 || !PremiumButton) return;
        // For a member the product is null, which hides the button just as a missing product does.
        var product = Player.CheckEnablePremiumMember() ? null : PaymentManager.Instance.GetProducts().FirstOrDefault(static sold => sold.IsPremium);
        GameUtility.SetGameObjectActive(PremiumButton, product != null);
        if (product == null) return;
        DataSource.Bind(PremiumButton!.GameObject, product);
        GameParameter.UpdateAll(PremiumButton.GameObject);
        // Assigned and not added, so a repeated request leaves one handler. The remaining number
        // is checked at the press, as it may have changed since.
        PremiumButton.OnSelect = _ =>
        {
            if (!BuyCoinManager.GetProductBuyConfirm(product)) return;
            product.Select();
            ActivateOutputLinks(100);
        };
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(PremiumButton, false);
}
