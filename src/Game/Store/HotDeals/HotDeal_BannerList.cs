namespace VIDA;

public class HotDeal_BannerList : Component
{
    public HotDeal_Banner? m_OriginalObj;

    private readonly List<GameObject> m_ChildrenObj = [];

    public void SetListData(List<HotDealInfo> deals)
    {
        GameUtility.DestroyGameObjects(m_ChildrenObj);
        m_ChildrenObj.Clear();
        m_OriginalObj!.GameObject.SetActive(false);
        foreach (var deal in deals.Where(static deal => deal.IsStart))
        {
            var banner = Objects.Copy(m_OriginalObj, m_OriginalObj.Transform.Parent);
            banner.GameObject.SetActive(true);
            banner.SetUp(deal);
            m_ChildrenObj.Add(banner.GameObject);
        }
    }
}
