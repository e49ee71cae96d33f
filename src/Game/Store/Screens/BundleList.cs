/*
 * Builds the rows of a bundle shop in displayOrder. A purchased bundle with milestones becomes a
 * progress row that cannot be chosen; a row of another kind, unless locked, stores its bundle in
 * GlobalVars when clicked, where the confirmation window looks it up. On the hot deal board a row
 * with a timer also gets the deal's end time.
 */
using static VIDA.PaymentManager;

namespace VIDA;

public class BundleList : WareList
{
    public GameObject? ItemMilestoneTemplate;

    protected override void RefreshItems()
    {
        foreach (var bundle in FlowNode_PaymentGetBundles.Bundles.OrderBy(static bundle => bundle.displayOrder))
        {
            bool grows = bundle is { HasMilestoneReward: true, IsPurchased: true }, open = !grows && !bundle.isLocked;
            // A progress row drops out once its milestones are all completed; another bundle drops
            // out if its ID contains "rew".
            if (grows ? bundle.AllMilestonesCompleted : bundle.productID.Contains("rew")) continue;
            var row = AddRow(grows ? ItemMilestoneTemplate : bundle.productID.Contains("vip") ? ItemVipTemplate : null, bundle, () =>
            {
                if (open) Select(bundle);
                return open;
            });
            row.Get<Button>()?.Interactable = open;
            GameParameter.UpdateAll(row);
            if (GlobalVars.SelectedIAPType != IAPBoardType.Hotdeal || row.InChildren<HotDeal_Timer>(true) is not { } timer) continue;
            var deal = GameManager.Instance.HotDealManageData.GetHotDealInfoByProductId(bundle.productID);
            // Without a matching deal the timer is hidden.
            timer.GameObject.SetActive(deal != null);
            if (deal != null) timer.SetUp(deal.EndTime);
        }
    }

    private static void Select(Bundle bundle)
    {
        (GlobalVars.SelectedProductID, GlobalVars.SelectedProductIname, GlobalVars.SelectedProductIcon) = (bundle.productID, null, bundle.iconImage);
        GlobalVars.SelectedProductPrice = bundle.isFree ? LocalizedText.Get("sys.TEXT_FREE") : bundle.price;
        PaymentManager.Instance.PromiseTerms(bundle.productID);
    }
}
