/*
 * Shows what is on sale and what a purchase would bring. Pin 0 makes WareList destroy its old rows
 * and call RefreshItems, where the product and bundle lists add a row for each ware through
 * AddRow. A press that counts stores the ware in GlobalVars and fires pin 100. PurchaseListItem
 * works out the state of a product's row, while the detail and confirm windows list the contents,
 * with Gifts copying one template line for each.
 */
using static VIDA.BuyCoinManager;
using static VIDA.PaymentManager;

namespace VIDA;

/// <summary>Rows of things on sale, as children of this object.</summary>
[Pin(0, "表示", PinTypes.Input, 0), Pin(100, "選択された", PinTypes.Output, 100)]
public abstract class WareList : ShopPanel
{
    public GameObject? ItemTemplate, ItemVipTemplate;
    public ScrollView? ScrollRect;

    /// <summary>
    /// Only rows made here are destroyed on a refresh. The templates may be children of the same
    /// object and must survive.
    /// </summary>
    private readonly List<GameObject> mRows = [];

    public override void Activated(int pinID)
    {
        // AddRow relies on this check, as it falls back to ItemTemplate without testing it.
        if (pinID != 0 || !ItemTemplate) return;
        foreach (var row in mRows) Objects.DestroyNow(row);
        mRows.Clear();
        RefreshItems();
        // Back to the top of the list.
        ScrollRect.OrNull()?.NormalizedPosition = new(0, 1);
    }

    protected abstract void RefreshItems();

    /// <param name="special">Taken instead of the usual template, if there is one.</param>
    /// <param name="select">Answers whether the choice counts.</param>
    protected GameObject AddRow<T>(GameObject? special, T ware, Func<bool> select)
    {
        var row = Objects.Copy(special.OrNull() ?? ItemTemplate!, Transform);
        // Bound while the row is still hidden, so its components find their data when it is shown.
        DataSource.Bind(row, ware);
        row.Get<ListItemEvents>()?.OnSelect = _ =>
        {
            if (select()) ActivateOutputLinks(100);
        };
        row.SetActive(true);
        mRows.Add(row);
        return row;
    }

    protected override void Awake()
    {
        // Hides the templates and any sample rows that were placed beneath this object.
        for (int i = 0; i < Transform.ChildCount; i++) Transform.Child(i).GameObject.SetActive(false);
    }
}

public class ProductList : WareList
{
    public GameObject? ItemPremiumTemplate;

    /// <summary>Lists what the open tab of the <see cref="BuyCoinManager"/> sells.</summary>
    public bool IsOfTab;

    protected override void RefreshItems()
    {
        // Without an open BuyCoinManager, a list of the tab is empty.
        foreach (var product in IsOfTab ? Instance.OrNull()?.GetProduct() ?? [] : FlowNode_PaymentGetBundles.Products)
        {
            var row = AddRow(product.IsVip ? ItemVipTemplate : product.IsPremium ? ItemPremiumTemplate : null, product, () =>
            {
                // A product that is not enabled keeps its row, but pressing it neither selects it
                // nor fires the pin.
                if (product.master.IsEnabled != 0) product.Select();
                return product.master.IsEnabled != 0;
            });
            row.Get<PurchaseListItem>()?.Init(product);
            GameParameter.UpdateAll(row);
        }
    }
}

public class BundleList : WareList
{
    public GameObject? ItemMilestoneTemplate;

    protected override void RefreshItems()
    {
        foreach (var bundle in FlowNode_PaymentGetBundles.Bundles.OrderBy(static bundle => bundle.master.DisplayOrder))
        {
            // A bought bundle with milestones is shown for its progress only, so it is never open.
            // Others are open unless locked.
            bool grows = bundle.master is { HasMilestoneReward: true, Purchased: true }, open = !grows && !bundle.master.IsLocked;
            // With two of three milestones reached, the row stays; with all three it goes. A
            // bundle that is not in that state is left out if its ID contains "rew".
            if (grows ? bundle.AllMilestonesCompleted : bundle.productID.Contains("rew")) continue;
            var row = AddRow(grows ? ItemMilestoneTemplate : bundle.productID.Contains("vip") ? ItemVipTemplate : null, bundle, () =>
            {
                if (open) Select(bundle);
                return open;
            });
            // The button follows the same flag that the press handler tests, so a row that looks
            // closed also refuses the choice.
            row.Get<Button>()?.Interactable = open;
            GameParameter.UpdateAll(row);
            if (GlobalVars.SelectedIAPType != IAPBoardType.Hotdeal || row.InChildren<HotDeal_Timer>(true) is not { } timer) continue;
            var deal = GameManager.Instance.HotDealManageData.GetHotDealInfoByProductId(bundle.productID);
            // The timer is switched off for a bundle without a deal, as the copied template may
            // show it.
            timer.GameObject.SetActive(deal != null);
            if (deal != null) timer.SetUp(deal.EndTime);
        }
    }

    /// <summary>
    /// The iname is set to null because a bundle has none to offer. FlowNode_PaymentPrepare takes
    /// that as nothing to prepare, and an iname left from an earlier product would be prepared
    /// instead.
    /// </summary>
    private static void Select(Bundle bundle)
    {
        (GlobalVars.SelectedProductID, GlobalVars.SelectedProductIname, GlobalVars.SelectedProductIcon) = (bundle.productID, null, bundle.master.IconImage);
        GlobalVars.SelectedProductPrice = bundle.master.IsFree ? LocalizedText.Get("sys.TEXT_FREE") : bundle.price;
    }
}

/// <summary>A product's row: whether it can be bought, how often still, and what comes with it.</summary>
public class PurchaseListItem : Widget
{
    /// <summary>
    /// A VIP card can be renewed when fewer than this many whole days are left: at 3 days and 23
    /// hours it can, at exactly 4 days it can't.
    /// </summary>
    private const int VipRenewalDays = 4;

    public GameObject? PurchaseBefore, Purchased, Purchasable, PurchasedExpansion, PurchaseBadge, PurchaseBuyCountObject, PurchaseSoldOut;
    public GameObject? BonusItem, CampaignRemainItem, BuyCoinItemDetailWindow, LockObject;
    public RewardListItem? PurchaseIconList;
    public ImageArray? PurchaseBadgeImage, CoinIcon;
    public Label? PurchaseBuyCountTitle, PurchaseBuyCountText, LockText;

    /// <summary>How long the present sale lasts. It stands in a sign of its own.</summary>
    public Label? SaleEnds;

    /// <summary>Tells more, for a product that holds several things.</summary>
    public Button? HelpButton;

    /// <summary>An expansion can be bought again once no more whole days are left.</summary>
    public int RepurchaseRemainDay;

    private Product? mProduct;

    public bool IsPurchased { get; private set; }

    public void Init(Product product)
    {
        var record = (mProduct = product).Record;
        // Stays 0 for a product that is not an expansion, and the tests below use that to tell
        // them apart.
        long expiry = record?.IsExpansionShop() == true ? Player.GetExpansionGroupExpiredAt(record) : 0;
        bool runs = product.IsVip ? Player.CheckEnableVipCard() : product.IsPremium ? Player.CheckEnablePremiumMember() : expiry > Network.GetServerTime();
        // An expansion still runs but its shop has shut, so it can't be renewed. An expiry above 0
        // implies a record, which is why it isn't checked for null here.
        bool closed = runs && expiry > 0 && !record!.IsShopOpen();
        // The membership never renews while it runs. An expansion does once its whole days are
        // down to RepurchaseRemainDay: with 0, 23 hours left will do, but 25 hours will not.
        bool renews = runs && !closed && (product.IsVip ? DaysUntil(Player.VipExpiredAt) < VipRenewalDays
            : !product.IsPremium && DaysUntil(TimeManager.FromUnixTime(expiry)) <= RepurchaseRemainDay);
        // Also true for a closed expansion. Then the button is off, and PurchasedExpansion is
        // shown instead of Purchased.
        IsPurchased = runs && !renews;
        bool locked = record != null && IsLocked(record);
        (GameObject? Part, bool Shown)[] parts =
        [
            (PurchaseBefore, !runs && product.remainNum != 0), (Purchased, IsPurchased && !closed), (Purchasable, renews), (PurchasedExpansion, closed),
            (PurchaseSoldOut, product.remainNum == 0), (BonusItem, product.numFree > 0), (CampaignRemainItem, product.master.CampaignRemainNum > 0),
            (PurchaseBadge, record?.Badge > 0), (LockObject, locked), (SaleEnds.OrNull()?.Transform.Parent!.GameObject, product.master.EndTime > 0),
            (HelpButton.OrNull()?.GameObject, record?.GetBuycoinRewardParam() != null),
            (PurchaseBuyCountObject, product.remainNum > 0 && record is { Type: not PremiumRestrictionType.None }),
        ];
        foreach (var (part, shown) in parts) GameUtility.SetGameObjectActive(part, shown);
        GameObject.Get<Button>()?.Interactable = !IsPurchased && !locked && product.remainNum != 0;
        GameUtility.SetText(SaleEnds, GameParameter.TimeLeftOfWare(product.master.EndTime));
        GameUtility.SetText(LockText, record?.UnlockPlayerLevel > 0 ? LocalizedText.Get("sys.COINLIST_ARENA_LOCK", record.UnlockPlayerLevel) : LocalizedText.Get("sys.STORE_NEEDS_EXTRA"));
        // Badge, count and icons all come from the record, so without one they are left as they
        // are.
        if (record == null) return;

        DataSource.Bind(GameObject, record);
        GameUtility.SetText(PurchaseBuyCountTitle, LocalizedText.Get(record.Type == PremiumRestrictionType.DayBuy ? "sys.BUYCOIN_DAY" : "sys.BUYCOIN_LIMITED"));
        GameUtility.SetText(PurchaseBuyCountText, product.remainNum.ToString());
        // Badges count from 1 and images from 0: badge 1 takes image 0, and badge 5 with three
        // images takes the last, 2.
        if (PurchaseBadgeImage) PurchaseBadgeImage!.ImageIndex = Math.Clamp(record.Badge - 1, 0, PurchaseBadgeImage.Images.Length - 1);
        // The assignment inside the condition also hides the icon when the index is outside the
        // images.
        if (CoinIcon && (CoinIcon!.Enabled = record.ImageArrayIndex >= 0 && record.ImageArrayIndex < CoinIcon.Images.Length))
            CoinIcon.ImageIndex = record.ImageArrayIndex;
        var set = record.GetBuycoinRewardParam();
        GameUtility.SetGameObjectActive(PurchaseIconList, set != null);
        // The amount comes from the reward line with the drawn iname, and is 1 if no line matches.
        if (set != null) PurchaseIconList.OrNull()?.CreateRewardIcon(set.DrawIname, set.DrawType, set.Reward.Find(line => line.Iname == set.DrawIname)?.Num ?? 1);
    }

    public void OnButtonHelpClick() => BuyCoinItemDetail.Open(BuyCoinItemDetailWindow, mProduct);

    /// <summary>
    /// Days drops the part of a day and does not round: 47 hours give 1.
    /// </summary>
    private static int DaysUntil(DateTime end) => (end - TimeManager.ServerTime).Days;

    /// <summary>
    /// An expansion of type ExtraCount is locked until a StoryExtra quest is available for which
    /// IsOpenUnitHave holds. Anything else, including a product without expansion data, goes by
    /// level: with UnlockPlayerLevel 10, level 9 is locked and 10 is not.
    /// </summary>
    private static bool IsLocked(BuyCoinProductParam record) =>
        GameManager.Instance.MasterParam.GetExpansionPurchaseParamForProductId(record.Iname)?.ExpansionType == ExpansionPurchaseParam.eExpansionType.ExtraCount
            ? !Player.AvailableQuests.Any(static quest => quest.type == QuestTypes.StoryExtra && quest.IsOpenUnitHave())
            : Player.Lv < record.UnlockPlayerLevel;
}

/// <summary>All that a product holds: the one that is bound, or else the one that is chosen.</summary>
public class BuyCoinItemDetail : Component
{
    public Label? DetailTitle;

    /// <summary>The template of a line, which shows the gift that is bound to it.</summary>
    public GameObject? ItemIcon;

    public static void Open(GameObject? template, Product? product)
    {
        // The product is bound to the copy at once, for Start to find. Nothing opens for a product
        // that is sold out or has no record.
        if (template && product?.Record != null && GetProductBuyConfirm(product)) DataSource.Bind(Objects.Copy(template!), product);
    }

    protected override void Start()
    {
        // The template is hidden first; Gifts shows only the copies.
        GameUtility.SetGameObjectActive(ItemIcon, false);
        if ((DataSource.FindDataOfClass<Product>(GameObject, null) ?? PaymentManager.Instance.GetProduct(GlobalVars.SelectedProductID)) is not { } product) return;
        DataSource.Bind(GameObject, product);
        DataSource.Bind(GameObject, product.Record);
        GameUtility.SetText(DetailTitle, LocalizedText.Get("sys.BUYCOIN_DETAILTITLE", product.name));
        Gifts.AddCoins(ItemIcon, product.master);
        foreach (var line in product.Record?.GetBuycoinRewardParam()?.Reward ?? [])
            Gifts.Add(ItemIcon, Gifts.Of(line.Iname, line.Num, line.Type == PremiumRewadType.Gold, line.Type == PremiumRewadType.Coin));
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>All that the chosen bundle holds.</summary>
[Pin(1, "Refresh", PinTypes.Input, 1), Pin(10, "Paid Bundle", PinTypes.Output, 10), Pin(11, "Free Bundle", PinTypes.Output, 11)]
public class BundleBuyConfirmWindow : ShopPanel
{
    public GameObject? ItemTemplate;

    public override void Activated(int pinID)
    {
        // A refresh runs Start again, which is why Start has to clear the old lines first.
        if (pinID == 1) Start();
    }

    protected override void Start()
    {
        Gifts.Clear(ItemTemplate);
        var bundle = Player.GetBundleParam().Concat(Player.GetFreeBundleParam()).FirstOrDefault(static known => known.ProductId == GlobalVars.SelectedProductID);
        // If the ID belongs to no bundle, the window shows the product instead and neither output
        // fires.
        if (bundle == null) DataSource.Bind(GameObject, PaymentManager.Instance.GetProduct(GlobalVars.SelectedProductID));
        else List(bundle);
        GameParameter.UpdateAll(GameObject);
        if (bundle != null) ActivateOutputLinks(bundle.IsFree ? 11 : 10);
    }

    private void List(BundleParam bundle)
    {
        DataSource.Bind(GameObject, bundle);
        Gifts.AddCoins(ItemTemplate, bundle);
        foreach (var line in bundle.Contents) Gifts.Add(ItemTemplate, GiftRecieveItemData.Of(line.Name, line.Quantity));
        // Each milestone with coins gets a line named after its rank; one with 0 coins gets none.
        foreach (var step in bundle.BundleMilestones ?? [])
            Gifts.AddCoins(ItemTemplate, step.coinReward, LocalizedText.Get("sys.BUNDLE_MILESTONE_LVL_COINS", step.rank, step.coinReward));
    }
}

/// <summary>Lines of goods beside a template that shows whatever gift is bound to it.</summary>
internal static class Gifts
{
    /// <summary>
    /// Gold is tested first, so it wins if both flags are set. For both gold and coins the iname is
    /// ignored.
    /// </summary>
    public static GiftRecieveItemData? Of(string? iname, int num, bool isGold, bool isCoin) =>
        isGold ? GiftRecieveItemData.OfGold(num) : GiftRecieveItemData.Of(isCoin ? GiftRecieveItemData.CoinItem : iname ?? "", num);

    /// <summary>Gems under a name of their own.</summary>
    public static void AddCoins(GameObject? template, int num, string name)
    {
        // An amount of 0 or less adds no line, so callers can pass amounts unchecked.
        if (num <= 0 || Add(template, Of(null, num, false, true))?.InChildren<GiftRecieveItem>() is not { } tile) return;
        GameUtility.SetText(tile.NameText, name);
        // The tile loses its hold on the label, so a later refresh can't write the gift's own name
        // over this one.
        tile.NameText = null;
    }

    public static void AddCoins(GameObject? template, ProductParam product)
    {
        AddCoins(template, product.AdditionalPaidCoin, LocalizedText.Get("sys.STORE_BOUGHT_GEMS"));
        AddCoins(template, product.AdditionalFreeCoin, LocalizedText.Get("sys.STORE_GIVEN_GEMS"));
    }

    public static GameObject? Add(GameObject? template, GiftRecieveItemData? gift)
    {
        // Null tells the caller that no line was made, either for want of a template or of a gift.
        if (!template || gift == null) return null;
        var line = Objects.Copy(template!, template!.Transform.Parent);
        DataSource.Bind(line, gift);
        line.SetActive(true);
        GameParameter.UpdateAll(line);
        return line;
    }

    /// <summary>Hides the template, and removes all that stands beside it.</summary>
    public static void Clear(GameObject? template)
    {
        if (template.OrNull()?.Transform.Parent is not { } parent) return;
        template!.SetActive(false);
        // Counts down because each removal moves the later children forward; counting up would
        // skip some.
        for (int i = parent.ChildCount - 1; i >= 0; i--)
            if (parent.Child(i) != template.Transform) Objects.DestroyNow(parent.Child(i).GameObject);
    }
}
