using System.Collections;
using Vrn;

namespace VIDA;

/// <summary>Opens a window with a page.</summary>
[NodeType("System/WebView", DefaultNodeColor)]
[Pin(PIN_IN_CREATE, "Create", PinTypes.Input)]
[Pin(PIN_IN_DESTROY, "Destroy", PinTypes.Input)]
[Pin(PIN_IN_PRELOAD, "Preload", PinTypes.Input)]
[Pin(PIN_OUT_CREATED, "Created", PinTypes.Output)]
[Pin(PIN_OUT_DESTROYED, "Destroyed", PinTypes.Output)]
public class FlowNode_WebView : FlowNode
{
    public const int PIN_IN_CREATE = 100, PIN_IN_DESTROY = 101, PIN_IN_PRELOAD = 102, PIN_OUT_CREATED = 1, PIN_OUT_DESTROYED = 2;

    public const string TemplatePath = "UI/WebView", GACHA_URL_PREFIX = "notice/index.html?gachaid=";

    [Words] public string Title = "", URL = "";
    public bool useOrvauth = true;

    /// <summary>Title and address name flow variables.</summary>
    public bool useVariable;
    public bool IsAppendLanguageForFGS = true, useGachaPrefix;
    public URL_Mode URLMode;

    private WebView? webView;

    /// <summary>Which of the servers a page lies on.</summary>
    public enum URL_Mode
    {
        APIHost = 0,
        SiteHost = 1,
        NewsHost = 2,
    }

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CREATE) Create();
        else if (pinID == PIN_IN_DESTROY) webView.OrNull()?.BeginClose();
        else return;
        ActivateOutputLinks(pinID == PIN_IN_CREATE ? PIN_OUT_CREATED : PIN_OUT_DESTROYED);
    }

    private void Create()
    {
        if (AssetManager.Load<GameObject>(TemplatePath) is not { } template)
        {
            DebugUtility.LogError(TemplatePath + " was not found.");
            return;
        }
        webView = Objects.Copy(template).Get<WebView>()!;
        webView.OnClose = _ => ActivateOutputLinks(PIN_OUT_DESTROYED);
        var page = webView;
        page.MessageReceived += message =>
        {
            if (NewsWindow.MenuOf(message) is not { } menu) return;
            Objects.Destroy(page.GameObject);
            GlobalEvent.Invoke(menu, this);
        };
        webView.SetTitleText(LocalizedText.Get(ValueOf(Title)));
        string address = ValueOf(URL);
        bool whole = address.StartsWith("http://", StringComparison.Ordinal) || address.StartsWith("https://", StringComparison.Ordinal);
        if (!whole) address = URLMode.ComposeURL(address, useGachaPrefix);
        if (useOrvauth && WebAddresses.IsOurs(address)) VrncBridge.SetWebViewHeaders(webView.SetHeaderField);
        GameManager.Instance.Player.UpdateViewNewsTrophy(address);
        webView.OpenURL(address, false, !whole || IsAppendLanguageForFGS, useGachaPrefix);
    }

    private string ValueOf(string setting) => useVariable && FlowNode_Variable.Get(setting) is { Length: > 0 } value ? value : setting;
}

public static class WebAddresses
{
    public static string ComposeURL(this FlowNode_WebView.URL_Mode mode, string path, bool useGachaPrefix = false) => mode switch
    {
        FlowNode_WebView.URL_Mode.SiteHost => Network.SiteHost + (useGachaPrefix ? FlowNode_WebView.GACHA_URL_PREFIX : "") + path,
        FlowNode_WebView.URL_Mode.NewsHost => Network.NewsHost + path,
        FlowNode_WebView.URL_Mode.APIHost => Network.Host + path,
        _ => path,
    };

    /// <summary>Whether it lies on one of the game's own servers, which alone may see the player's token.</summary>
    public static bool IsOurs(string address) =>
        HostOf(address) is { } host && new[] { Network.Host, Network.SiteHost, Network.NewsHost }.Any(ours => HostOf(ours) == host);

    private static string? HostOf(string? address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) ? uri.GetLeftPart(UriPartial.Authority) : null;
}

/// <summary>Shows the page of the maker's accounts, until that says that it is done.</summary>
[NodeType("DravoID/DravoWebView", DefaultNodeColor)]
[Pin(PIN_ID_ENABLE, "Enable", PinTypes.Input)]
[Pin(PIN_ID_DISABLE, "Disable", PinTypes.Input)]
[Pin(PIN_ID_FINISHED, "Finished", PinTypes.Output)]
public class FlowNode_DravoWebView : FlowNodePersistent
{
    public const int PIN_ID_ENABLE = 1, PIN_ID_DISABLE = 2, PIN_ID_FINISHED = 3;

    public WebView? mClientArea;

    public override void OnActivate(int pinID)
    {
        if (mClientArea.OrNull() is not { } page || pinID is not (PIN_ID_ENABLE or PIN_ID_DISABLE)) return;
        page.GameObject.SetActive(pinID == PIN_ID_ENABLE);
        if (pinID == PIN_ID_ENABLE) StartTask(Open(page));
    }

    private static void OnPageFinished(int status, string address)
    {
        if (status == 200) GameManager.Instance.Player.UpdateViewNewsTrophy(address);
    }

    private IEnumerator Open(WebView page)
    {
        yield return null;
        page.MessageReceived -= OnMessage;
        page.MessageReceived += OnMessage;
        page.PageFinished -= OnPageFinished;
        page.PageFinished += OnPageFinished;
        VrncBridge.SetWebViewHeaders(page.SetHeaderField);
        page.Load(GameManager.Instance.DravoAuthHost ?? "");
    }

    private void OnMessage(PageMessage message)
    {
        if (message.Path != "click" || message.Args.GetValueOrDefault("id") != "close") return;
        mClientArea!.GameObject.SetActive(false);
        ActivateOutputLinks(PIN_ID_FINISHED);
    }
}

/// <summary>Opens an address in the browser.</summary>
[NodeType("Common/OpenURL", DefaultNodeColor)]
[Pin(1, "Input", PinTypes.Input)]
[Pin(2, "Output", PinTypes.Output)]
public class FlowNode_OpenURL : FlowNode
{
    public string URL = "", VariableName = "";
    public URL_Mode URLMode = URL_Mode.NewsHost;
    public bool UseVariableURL, ResetVariableValue;

    public enum URL_Mode
    {
        APIHost = 0,
        DLHost = 1,
        SiteHost = 2,
        NewsHost = 3,
        Direct = 4,
    }

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        string address = (UseVariableURL ? FlowNode_Variable.Get(VariableName) : URL) ?? "";
        string? host = URLMode switch
        {
            URL_Mode.APIHost => Network.Host,
            URL_Mode.DLHost => Network.DLHost,
            URL_Mode.SiteHost => Network.SiteHost,
            URL_Mode.NewsHost => Network.NewsHost,
            _ => null,
        };
        if (host is not null) address = new Uri(new Uri(host), address).AbsoluteUri;
        GameManager.Instance.Player.UpdateViewNewsTrophy(address);
        Browser.Open(address);
        if (UseVariableURL && ResetVariableValue) FlowNode_Variable.Set(VariableName, "");
    }
}
