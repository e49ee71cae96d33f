/*
 * Fills a list with one row for each bundle on sale, in display order. WareList calls RefreshItems
 * and makes the rows, and a press on an open row stores the bundle in GlobalVars for the purchase
 * steps.
 */
using static VIDA.PaymentManager;

namespace VIDA;

public class BundleList : WareList
{
    public GameObject? ItemMilestoneTemplate;

    protected override void RefreshItems()
    {
        foreach (var bundle in FlowNode_PaymentGetBundles.Bundles.OrderBy(static bundle => bundle.master.DisplayOrder))
        {
            bool grows = bundle.master is { HasMilestoneReward: true, Purchased: true }, open = !grows && !bundle.master.IsLocked;
            // A bought bundle with milestones stays until all are completed; others are left out
            // if their ID contains "rew".
            if (grows ? bundle.AllMilestonesCompleted : bundle.productID.Contains("rew")) continue;
            var row = AddRow(grows ? ItemMilestoneTemplate : bundle.productID.Contains("vip") ? ItemVipTemplate : null, bundle, () =>
            {
                if (open) Select(bundle);
                return open;
            });
            row.Get<Button>()?.Interactable = open;
            GameParameter.UpdateAll(row);
            // Only the hot deal board shows timers, and a bundle without a deal has its timer
            // hidden.
            if (GlobalVars.SelectedIAPType != IAPBoardType.Hotdeal || row.InChildren<HotDeal_Timer>(true) is not { } timer) continue;
            var deal = GameManager.Instance.HotDealManageData.GetHotDealInfoByProductId(bundle.productID);
            timer.GameObject.SetActive(deal != null);
            if (deal != null) timer.SetUp(deal.EndTime);
        }
    }

    private static void Select(Bundle bundle)
    {
        (GlobalVars.SelectedProductID, GlobalVars.SelectedProductIname, GlobalVars.SelectedProductIcon) = (bundle.productID, null, bundle.master.IconImage);
        GlobalVars.SelectedProductPrice = bundle.master.IsFree ? LocalizedText.Get("sys.TEXT_FREE") : bundle.price;
    }
}
