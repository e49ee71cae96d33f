namespace VIDA;

public partial class FlowNode_WebView
{
    /// <summary>Which of the servers a page lies on.</summary>
    public enum URL_Mode
    {
        APIHost = 0,
        SiteHost = 1,
        NewsHost = 2,
    }
}
