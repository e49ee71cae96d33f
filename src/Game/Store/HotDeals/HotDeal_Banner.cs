/*
 * Shows one offer in the list, with a badge until it has been looked at. A click first makes this
 * offer the current one in the manager's HotDealData and then asks for the dialog, which shows
 * whatever is current there.
 */
namespace VIDA;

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
        manager.HotDealData.SetCurrHotDealInfo(Info);
        manager.ActivatedOpenDialog();
    }

    public void OnClickHelpButton() => BuyCoinItemDetail.Open(m_BuyCoinItemDetailWindow, Info?.GetProduct());
}
