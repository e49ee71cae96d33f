namespace VIDA;

// The tabs, and the wishes that the window hands to its request nodes.
public partial class MailWindow
{
    public enum TabType : byte
    {
        NotPeriod = 0,
        Period = 1,
        Message = 2,
        Read = 3,
    }

    public sealed record MailPageRequestData(int page, bool isRead, TabType currentTab);

    public sealed record MailReadRequestData(long[] mailIDs, int page, TabType type);

    private sealed class TabData
    {
        public int currentPage = 1;

        private readonly List<MailPageData> pageDataList = [];

        public MailPageData? currentPageData => GetPageData(currentPage);
        public bool currentPageIsReady => currentPageData is not null;
        public bool HasPrev => currentPageData is { hasPrev: true };
        public bool HasNext => currentPageData is { hasNext: true };

        public MailPageData? GetPageData(int page) => pageDataList.Find(data => data.page == page);

        /// <summary>A page that is known already stays as it is.</summary>
        public bool SetPage(MailPageData? page)
        {
            if (page is null) return false;
            if (GetPageData(page.page) is not null) return true;
            pageDataList.Add(page);
            currentPage = page.page;
            return true;
        }

        public void Clear()
        {
            pageDataList.Clear();
            currentPage = 1;
        }
    }
}
