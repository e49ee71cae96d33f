using static VIDA.BuyCoinManager;
using static VIDA.PaymentManager;

namespace VIDA;

/// <summary>A product's row: whether it can be bought, how often still, and what comes with it.</summary>
public class PurchaseListItem : Widget
{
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
        long expiry = record?.IsExpansionShop() == true ? Player.GetExpansionGroupExpiredAt(record) : 0;
        bool runs = product.IsVip ? Player.CheckEnableVipCard() : product.IsPremium ? Player.CheckEnablePremiumMember() : expiry > Network.GetServerTime();
        bool closed = runs && expiry > 0 && !record!.IsShopOpen();
        bool renews = runs && !closed && (product.IsVip ? DaysUntil(Player.VipExpiredAt) < VipRenewalDays
            : !product.IsPremium && DaysUntil(TimeManager.FromUnixTime(expiry)) <= RepurchaseRemainDay);
        IsPurchased = runs && !renews;
        bool locked = record != null && IsLocked(record);
        (GameObject? Part, bool Shown)[] parts =
        [
            (PurchaseBefore, !runs && product.remainNum != 0), (Purchased, IsPurchased && !closed), (Purchasable, renews), (PurchasedExpansion, closed),
            (PurchaseSoldOut, product.remainNum == 0), (BonusItem, product.numFree > 0), (CampaignRemainItem, product.CampaignRemainNum > 0),
            (PurchaseBadge, record?.Badge > 0), (LockObject, locked), (SaleEnds.OrNull()?.Transform.Parent!.GameObject, product.master.EndTime > 0),
            (HelpButton.OrNull()?.GameObject, record?.GetBuycoinRewardParam() != null),
            (PurchaseBuyCountObject, product.remainNum > 0 && record is { Type: not PremiumRestrictionType.None }),
        ];
        foreach (var (part, shown) in parts) GameUtility.SetGameObjectActive(part, shown);
        GameObject.Get<Button>()?.Interactable = !IsPurchased && !locked && product.remainNum != 0;
        WareClock.Show(SaleEnds, product.master.EndTime);
        GameUtility.SetText(LockText, record?.UnlockPlayerLevel > 0 ? LocalizedText.Get("sys.COINLIST_ARENA_LOCK", record.UnlockPlayerLevel) : LocalizedText.Get("sys.STORE_NEEDS_EXTRA"));
        if (record == null) return;

        DataSource.Bind(GameObject, record);
        GameUtility.SetText(PurchaseBuyCountTitle, LocalizedText.Get(record.Type == PremiumRestrictionType.DayBuy ? "sys.BUYCOIN_DAY" : "sys.BUYCOIN_LIMITED"));
        GameUtility.SetText(PurchaseBuyCountText, product.remainNum);
        SetBadgeId(record.Badge - 1);
        SetSpriteId(record.ImageArrayIndex);
        var set = record.GetBuycoinRewardParam();
        GameUtility.SetGameObjectActive(PurchaseIconList, set != null);
        if (set != null) PurchaseIconList.OrNull()?.CreateRewardIcon(set.DrawIname, set.DrawType, set.Reward.Find(line => line.Iname == set.DrawIname)?.Num ?? 1);
    }

    public void OnButtonHelpClick() => BuyCoinItemDetail.Open(BuyCoinItemDetailWindow, mProduct);

    private void SetBadgeId(int index)
    {
        if (PurchaseBadgeImage) PurchaseBadgeImage!.ImageIndex = Math.Clamp(index, 0, PurchaseBadgeImage.Images.Length - 1);
    }

    /// <summary>Without such a picture it shows none.</summary>
    private void SetSpriteId(int index)
    {
        if (CoinIcon && (CoinIcon!.Enabled = index >= 0 && index < CoinIcon.Images.Length)) CoinIcon.ImageIndex = index;
    }

    private static int DaysUntil(DateTime end) => (end - TimeManager.ServerTime).Days;

    public static bool IsLocked(BuyCoinProductParam record) =>
        GameManager.Instance.MasterParam.GetExpansionPurchaseParamForProductId(record.Iname)?.ExpansionType == ExpansionPurchaseParam.eExpansionType.ExtraCount
            ? !IsExtraQuestsAvailable()
            : Player.Lv < record.UnlockPlayerLevel;

    private static bool IsExtraQuestsAvailable() => Player.AvailableQuests.Any(static quest => quest.type == QuestTypes.StoryExtra && quest.IsOpenUnitHave());
}
