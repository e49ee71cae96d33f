/*
 * Makes a banner for each offer whose time has been started, leaves out the others, and shows None
 * if no banner results.
 */
namespace VIDA;

public class HotDeal_BannerList : Component
{
    public HotDeal_Banner? m_OriginalObj;

    /// <summary>Says so when there are none.</summary>
    public GameObject? None;

    public void SetListData(List<HotDealInfo> deals)
    {
        var rows = m_OriginalObj.Repeat(deals.Where(static deal => deal.IsStart), static (banner, deal) => banner.SetUp(deal));
        GameUtility.SetGameObjectActive(None, rows.Count == 0);
    }
}
