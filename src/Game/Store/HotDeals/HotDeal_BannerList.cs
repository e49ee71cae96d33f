namespace VIDA;

public class HotDeal_BannerList : Component
{
    public HotDeal_Banner? m_OriginalObj;

    public void SetListData(List<HotDealInfo> deals) => m_OriginalObj.Repeat(deals.Where(static deal => deal.IsStart), static (banner, deal) => banner.SetUp(deal));
}
