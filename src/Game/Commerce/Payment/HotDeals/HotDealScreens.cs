/*
 * Shows the player's offers as banners and as a dialog that can be leafed through. HotDealManager
 * takes the inputs: 0 or 10 fills HotDealData with a sorted list, and 20 or 30 then opens the
 * dialog on its current entry, so a list must come first. Banners and dialog share that
 * HotDealData through HotDealManager.Instance, and both draw an offer with HotDealView.Present. A
 * click on a banner only leads to the dialog, where the purchase is begun.
 */
namespace VIDA;

/// <summary>The offers that are being leafed through.</summary>
public class HotDealData
{
    private int m_select_index;

    public List<HotDealInfo> SlideList { get; private set; } = [];
    /// <summary>
    /// Null while the list is empty, which callers must expect.
    /// </summary>
    public HotDealInfo? Current => SlideList.ElementAtOrDefault(m_select_index);

    public void Setup(List<HotDealInfo> deals) => (SlideList, m_select_index) = (deals, 0);
    public void Turn(int by) => m_select_index = Culing(m_select_index + by);

    /// <summary>The player has seen the offer that is so far from the current one.</summary>
    public bool IsFound(int by) => Current == null || SlideList[Culing(m_select_index + by)].IsLooked;

    /// <summary>
    /// LastIndexOf gives -1 for an offer that isn't listed, and the place then stays as it was.
    /// </summary>
    public void SetCurrHotDealInfo(HotDealInfo deal) => m_select_index = SlideList.LastIndexOf(deal) is >= 0 and int place ? place : m_select_index;

    /// <summary>
    /// Wraps round at both ends: with 3 offers, -1 becomes (3 - 1) % 3 = 2, and 3 becomes 0. One
    /// Count is added because % keeps a negative sign, so index may go down to -Count. An empty
    /// list gives 0 instead of a division by zero.
    /// </summary>
    private int Culing(int index) => SlideList.Count == 0 ? 0 : (SlideList.Count + index) % SlideList.Count;
}

[Pin(0, "Banners", PinTypes.Input, 0), Pin(1, "Banners shown", PinTypes.Output, 1), Pin(10, "New ones", PinTypes.Input, 10)]
[Pin(11, "New ones chosen", PinTypes.Output, 11), Pin(20, "Dialog", PinTypes.Input, 20), Pin(21, "Dialog shown", PinTypes.Output, 21)]
[Pin(30, "Dialog of a new one", PinTypes.Input, 30), Pin(31, "New one shown", PinTypes.Output, 31), Pin(40, "Clear", PinTypes.Input, 40)]
[Pin(41, "Cleared", PinTypes.Output, 41), Pin(OpenDialog, "OpenDialog", PinTypes.Output, 200), Pin(BuyHotDeal, "BuyHotDeal", PinTypes.Output, 300)]
public class HotDealManager : ShopPanel
{
    public const int OpenDialog = 200, BuyHotDeal = 300;

    public HotDeal_BannerList? m_HotDealBannerList;
    public HotDeal_Dialog? m_HotDealDialog;

    public static HotDealManager? Instance { get => field.OrNull(); private set; }

    public HotDealData HotDealData { get; } = new();

    public override void Activated(int pinID)
    {
        Instance = this; // one at home may still be on its way out
        var deals = GameManager.Instance.HotDealManageData;
        if (pinID is 0 or 10)
        {
            // Input 10 falls back to all offers when none of them is new.
            var shown = pinID == 10 && deals.IsNewlyGeneratedHotDeal() ? deals.GenerateHotDealNewlyList() : deals.HotDealInfo;
            // A new list is built, so sorting leaves the order of arrival in HotDealManageData
            // alone, while the offers themselves are shared. The higher sort order comes first,
            // and among equals the dearer product.
            HotDealData.Setup([.. shown.OrderByDescending(static deal => deal.GetSortOrder()).ThenByDescending(static deal => deal.GetProduct()?.sellPrice)]);
        }
        if (pinID == 0) m_HotDealBannerList.OrNull()?.SetListData(HotDealData.SlideList);
        else if (pinID is 20 or 30) m_HotDealDialog.OrNull()?.SetUp(HotDealData.Current, pinID == 30, true);
        else if (pinID == 40) deals.ClearBuyHotDeal();
        else if (pinID != 10) return;
        // Each answer pin is its input plus one, such as 31 for 30, and a new input must keep to
        // this.
        ActivateOutputLinks(pinID + 1);
    }

    /// <summary>
    /// Keeps a manager that is already there; a later one takes over only when it is activated.
    /// </summary>
    protected override void Awake() => Instance = Instance.OrNull() ?? this;
}

/// <summary>What banner and dialog show of an offer.</summary>
public abstract class HotDealView : ShopPanel
{
    public Label? m_title, m_price;
    public HotDeal_Timer? m_timer;
    public Button? m_BuyButton;

    protected HotDealInfo? Info { get; private set; }

    protected void Present(HotDealInfo deal, RewardListItem? icon)
    {
        var product = (Info = deal).GetProduct();
        GameUtility.SetText(m_title, deal.GetName());
        GameUtility.SetText(m_price, product?.price ?? "");
        m_timer.OrNull()?.SetUp(deal.EndTime);
        IEnumerable<(string? Iname, BuyCoinManager.PremiumRewadType Type, int Num)> gifts = deal.Rewards.Select(static reward => ((string?)reward.Iname, reward.Type, reward.Num));
        // Gems are counted apart from the rewards, so they are put in front as a gift without an
        // Iname. Zero gems get no icon.
        if (deal.Gems > 0) gifts = gifts.Prepend((null, BuyCoinManager.PremiumRewadType.Coin, deal.Gems));
        icon.Repeat(gifts, static (row, gift) => row.CreateRewardIcon(gift.Iname, gift.Type, gift.Num));
    }

    /// <summary>
    /// Without an offer the comparison with null is false, which locks the button too. At the exact
    /// moment of EndTime buying is still possible.
    /// </summary>
    protected override void Update() => m_BuyButton.OrNull()?.Interactable = Info?.EndTime >= TimeManager.ServerTime;
}

public class HotDeal_BannerList : Component
{
    public HotDeal_Banner? m_OriginalObj;

    private readonly List<GameObject> m_ChildrenObj = [];

    public void SetListData(List<HotDealInfo> deals)
    {
        // Earlier copies go first, or a second call would show the offers twice.
        GameUtility.DestroyGameObjects(m_ChildrenObj);
        m_ChildrenObj.Clear();
        m_OriginalObj!.GameObject.SetActive(false);
        // Offers whose time hasn't begun get no banner, though they stay in the list that the
        // dialog pages through.
        foreach (var deal in deals.Where(static deal => deal.IsStart))
        {
            var banner = Objects.Copy(m_OriginalObj, m_OriginalObj.Transform.Parent);
            banner.GameObject.SetActive(true);
            banner.SetUp(deal);
            m_ChildrenObj.Add(banner.GameObject);
        }
    }
}

public class HotDeal_Banner : HotDealView
{
    public GameObject? m_FoundBadge, m_BuyCoinItemDetailWindow;
    public RewardListItem? m_RewardListItem;

    public void SetUp(HotDealInfo deal)
    {
        Present(deal, m_RewardListItem);
        Show(m_FoundBadge, !deal.IsLooked);
    }

    public void OnClickBuyButton()
    {
        if (Info == null || HotDealManager.Instance.OrNull() is not { } manager) return;
        // The dialog opens on the current entry, so this must be set before the output fires.
        manager.HotDealData.SetCurrHotDealInfo(Info);
        manager.ActivateOutputLinks(HotDealManager.OpenDialog);
    }

    public void OnClickHelpButton() => BuyCoinItemDetail.Open(m_BuyCoinItemDetailWindow, Info?.GetProduct());
}

[Pin(10, "RefreshDialog", PinTypes.Input, 10), Pin(0, "RightAnimStart", PinTypes.Output, 0), Pin(1, "LeftAnimStart", PinTypes.Output, 1)]
public class HotDeal_Dialog : HotDealView
{
    public GameObject? m_RightButton, m_LeftButton, m_RightBadge, m_LeftBadge, m_LayoutParent, m_SwitchItemDisplayLow, m_SwitchItemDisplayHigh;
    public RewardListItem? m_SwitchItemDisplayLowReward, m_SwitchItemDisplayHighReward;
    public string ResourcePath = "UI/HotDeal/";
    public int m_SwitchItemDisplayNum = 7;

    private GameObject? m_load_object;

    private static HotDealData Pages => HotDealManager.Instance!.HotDealData;

    public override void Activated(int pinID)
    {
        // Draws the current entry again after a turn, so it counts neither as new nor as a first
        // view.
        if (pinID == 10) SetUp(Pages.Current, false, false);
    }

    public void SetUp(HotDealInfo? deal, bool isNewly, bool isFirstView)
    {
        if (deal == null) return;
        GlobalVars.SelectedProductID = deal.ProductId; // so that it can be confirmed as seen
        // With the default of 7, seven rewards use the high display and six the low one. Gems
        // aren't counted.
        bool many = deal.Rewards.Count >= m_SwitchItemDisplayNum, several = Pages.SlideList.Count > 1;
        Present(deal, many ? m_SwitchItemDisplayHighReward : m_SwitchItemDisplayLowReward);
        Show(m_SwitchItemDisplayLow, !many);
        Show(m_SwitchItemDisplayHigh, many);
        Show(m_RightButton, several);
        Show(m_LeftButton, several);
        // With two offers both sides point at the same neighbour: from place 0, steps 1 and -1
        // both lead to 1.
        Show(m_RightBadge, several && !Pages.IsFound(1));
        Show(m_LeftBadge, several && !Pages.IsFound(-1));
        // Removed before the checks below, so that an offer without a layout doesn't keep the last
        // one's.
        GameUtility.DestroyGameObject(m_load_object);
        if (!m_LayoutParent || deal.Param?.prefab_name is not { Length: > 0 } name || AssetManager.Load<GameObject>(ResourcePath + name) is not { } layout) return;
        m_load_object = Objects.Copy(layout, m_LayoutParent!.Transform);
        m_load_object.SetActive(true);
        m_load_object.InChildren<HotDeal_EffectDialog>()?.SetUp(deal.GetSpeech(), isFirstView, isNewly);
    }

    public void OnClickRight() => Turn(1, 0);

    public void OnClickLeft() => Turn(-1, 1);

    public void OpenURL()
    {
        if (Info?.Param?.url is { Length: > 0 } url) Application.OpenAddress(url);
    }

    public void SelectedItem()
    {
        // Goes on only with a product that has an ID and that GetProductBuyConfirm lets through.
        // The product is selected before the output fires.
        if (Info?.GetProduct() is not { ID.Length: > 0 } product || !BuyCoinManager.GetProductBuyConfirm(product)) return;
        product.Select();
        HotDealManager.Instance!.ActivateOutputLinks(HotDealManager.BuyHotDeal);
    }

    private void Turn(int by, int pin)
    {
        // Only the place changes here; the dialog shows the old offer until input 10 arrives.
        Pages.Turn(by);
        ActivateOutputLinks(pin);
    }
}

/// <summary>An offer's own part of the dialog.</summary>
[Pin(0, "Start", PinTypes.Input, 0), Pin(10, "FirstView", PinTypes.Output, 10), Pin(11, "NotFirstView", PinTypes.Output, 11)]
[Pin(20, "Generate", PinTypes.Output, 20), Pin(21, "NotGenerate", PinTypes.Output, 21)]
public class HotDeal_EffectDialog : ShopPanel
{
    public Label? m_Message;

    /// <summary>
    /// Set by SetUp and read when input 0 arrives.
    /// </summary>
    private bool m_IsPlayFirstViewEffect, m_IsPlayGenerateEffect;

    public void SetUp(string message, bool isFirstView, bool isGenerated)
    {
        (m_IsPlayFirstViewEffect, m_IsPlayGenerateEffect) = (isFirstView, isGenerated);
        GameUtility.SetText(m_Message, message);
    }

    public override void Activated(int pinID)
    {
        if (pinID != 0) return;
        // Two outputs fire each time, one for the first view and one for a new offer.
        ActivateOutputLinks(m_IsPlayFirstViewEffect ? 10 : 11);
        ActivateOutputLinks(m_IsPlayGenerateEffect ? 20 : 21);
    }
}

public class HotDeal_Timer : Component
{
    public Label? m_timer;

    private DateTime m_TargetTime;
    /// <summary>
    /// No remaining time is ever -1, so the first Update writes the text even when 0 seconds are
    /// left.
    /// </summary>
    private long shown = -1;

    public bool IsTimeOver() => m_TargetTime < TimeManager.ServerTime;

    public void SetUp(DateTime end)
    {
        m_TargetTime = end;
        // Shows the new time at once instead of in the next frame.
        Update();
    }

    protected override void Update()
    {
        long left = IsTimeOver() ? 0 : (long)(m_TargetTime - TimeManager.ServerTime).TotalSeconds;
        // 3725 seconds become 1, 2 and 5. Hours aren't cut into days, so 90000 seconds give 25, 0
        // and 0. The text is set only when the whole second has changed.
        if (left != shown) GameUtility.SetText(m_timer, LocalizedText.Get("sys.HOTDEAL_TIMER_FORMAT", left / 3600, left / 60 % 60, left % 60));
        shown = left;
    }
}
