namespace VIDA;

/// <summary>The page of the site that explains the challenges.</summary>
public class ChallengeHelpWindow : Component
{
    public WebView? WebViewContainer;

    /// <summary>A path on the host of the site.</summary>
    public string url = "guide/handbook";

    protected override void Start() => WebViewContainer.OrNull()?.Load(Browser.InLanguage(Network.SiteHost + url));
}
