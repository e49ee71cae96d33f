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

public static class WebAddresses
{
    public static string ComposeURL(this FlowNode_WebView.URL_Mode mode, string path, bool useGachaPrefix = false) => mode switch
    {
        FlowNode_WebView.URL_Mode.SiteHost => Network.SiteHost + (useGachaPrefix ? "notice/index.html?gachaid=" : "") + path,
        FlowNode_WebView.URL_Mode.NewsHost => Network.NewsHost + path,
        _ => Network.Host + path,
    };
}
