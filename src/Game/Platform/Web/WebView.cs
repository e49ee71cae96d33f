using System.Collections;
using System.Globalization;

namespace VIDA;

/// <summary>A window for the pages of the game's site. Links to other hosts go to the browser, so the player's token stays with this one.</summary>
public class WebView : Component
{
    public Label? Text_Title;
    public Label? Text_Page;
    public Button? Btn_Close;

    /// <summary>One of the page's ways on; copied for each.</summary>
    public Button? Way;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClose;

    private readonly Dictionary<string, string> headers = [];
    private HttpCall? loading;
    private Uri? shown;
    private List<string> links = [];

    private ContentHeight? Frame => Text_Page.OrNull()?.InParents<ContentHeight>();

    /// <summary>With the status of the answer, and the address.</summary>
    public event Action<int, string>? PageFinished;

    public event Action<PageMessage>? MessageReceived;

    public void SetTitleText(string text) => GameUtility.SetText(Text_Title, text);

    public void SetHeaderField(string key, string value) => headers[key] = value;

    public void OpenURL(string url, bool reopen, bool inIsAppendLanguage, bool isGachaNews) => Load(inIsAppendLanguage ? Browser.InLanguage(url) : url);

    public void Load(string url)
    {
        loading?.Dispose();
        Uri.TryCreate(url, UriKind.Absolute, out shown);
        loading = new HttpCall("GET", url);
        foreach (var (key, value) in headers) loading.Headers[key] = value;
        loading.Send();
        StartTask(Show(loading, url));
    }

    public void Follow(string link)
    {
        if (link.StartsWith(FlowNode_OnUrlSchemeLaunch.Prefix, StringComparison.Ordinal))
        {
            UrlScheme.Instance.ParamString = link; // a link to the game, which is here already
            Close();
        }
        else if (PageMessage.Parse(link) is { } message)
        {
            if (message.BrowserAddress is not { } outside) MessageReceived?.Invoke(message);
            else if (!Browser.Open(outside)) DebugUtility.Log("This is not valid as URL: " + message.Raw);
        }
        else if (Uri.TryCreate(shown, link, out var next))
        {
            if (next.GetLeftPart(UriPartial.Authority) == shown?.GetLeftPart(UriPartial.Authority)) Load(next.AbsoluteUri);
            else Browser.Open(next.AbsoluteUri);
        }
    }

    public void BeginClose() => Objects.Destroy(GameObject);

    protected override void Awake()
    {
        Frame?.IsLoading = true; // from the start, also where the address is still to come
        Text_Page.OrNull()?.Get<LinkedText>()?.Followed.Add(number => Follow(links[int.Parse(number, CultureInfo.InvariantCulture)]));
        Btn_Close.OrNull()?.Clicked.Add(Close);
    }

    protected override void OnDestroy() => loading?.Dispose();

    private void Close()
    {
        OnClose?.Invoke(GameObject);
        BeginClose();
    }

    private IEnumerator Show(HttpCall call, string url)
    {
        while (call == loading && !call.IsDone) yield return null;
        if (call != loading) yield break;
        Frame?.IsLoading = false;
        if (call.Status != 200) DebugUtility.Log("Something wrong in webview loading: " + call.Status);
        var page = call.Status == 200 ? WebPage.Read(call.Text) : new(LocalizedText.Get("sys.WEB_PAGE_FAILED"), []);
        links = page.Links;
        GameUtility.SetText(Text_Page, page.Text);
        Way.OrNull()?.GameObject.Repeat(page.Ways, (button, way) =>
        {
            GameUtility.SetText(button.InChildren<Label>(), way.Name);
            button.Get<Button>()!.Clicked.Add(() => Follow(way.Link));
        });
        Text_Page.OrNull()?.InParents<ScrollView>()?.VerticalPosition = 1;
        PageFinished?.Invoke((int)call.Status, url);
    }
}

/// <summary>Shows one of the pages that every edition has. They lie on the game's site, unless the screen names other addresses.</summary>
public class WebviewWindow : Component
{
    public URLType URL_Type;
    public WebView? WebViewContainer;
    public string termsOfUseURL = "terms/", privacyPolicyURL = "privacy-policy/", helpCenterURL = "hc/", rankMatchURL = "/sections/360001976814-PvP";

    public enum URLType
    {
        TermsOfUse = 0,
        PrivacyPolicy = 1,
        HelpCenter = 2,
        RankMatchInfo = 3,
        RaidInfo = 4,
    }

    private string HelpCenter => helpCenterURL + (Browser.Language ?? "en-us");

    private string Page => URL_Type switch
    {
        URLType.TermsOfUse => Browser.InLanguage(termsOfUseURL),
        URLType.PrivacyPolicy => Browser.InLanguage(privacyPolicyURL),
        URLType.HelpCenter => HelpCenter,
        URLType.RankMatchInfo => HelpCenter + rankMatchURL,
        URLType.RaidInfo => HelpCenter + "/articles/" +
            Browser.Language switch { "fr" => "360022619793", "de" => "360022437594", "es" => "360022619833", _ => "360022379474" } + "-Raid-Event-News",
        _ => "",
    };

    protected override void Start()
    {
        if (!DebugManager.IsWebViewEnable()) DebugUtility.Log("[WebviewWindow]WebView not Enabled");
        else WebViewContainer.OrNull()?.Load(new Uri(new Uri(Network.SiteHost!), Page).AbsoluteUri);
    }
}
