/*
 * Opens a WebView on what other nodes, such as FlowNode_HelpWindow, have left in flow variables.
 * Awake finds the view and sets how it closes; Start lets one frame pass before UpdateWebView
 * reads the variables. The address is used up by opening it, so each opening needs a new one.
 */
using System.Collections;
using Vrn;

namespace VIDA;

/// <summary>Shows the page whose address and title a graph left in flow variables.</summary>
public class SharedWebWindow : Component
{
    public const string TitleVariable = "SHARED_WEBWINDOW_TITLE", AddressVariable = "SHARED_WEBWINDOW_URL", SummonNewsVariable = "SHARED_WEBWINDOW_ISGACHANEWS";

    public WebView? Target;

    /// <summary>Shown when there is no address.</summary>
    public GameObject? Caution;
    public bool useOrvauth = true;

    public void SetClose(UIUtility.DialogResultEvent onClose, Button? button)
    {
        if (Target) (Target!.OnClose, Target.Btn_Close) = (onClose, button);
    }

    public void UpdateWebView(bool reopen)
    {
        if (Target.OrNull() is not { } page) return;
        if (FlowNode_Variable.Get(TitleVariable) is { Length: > 0 } title) page.SetTitleText(title);
        string? address = FlowNode_Variable.Get(AddressVariable);
        // Without an address the caution shows and nothing is opened, though a title has been set
        // by then.
        GameUtility.SetGameObjectActive(Caution, string.IsNullOrEmpty(address));
        if (string.IsNullOrEmpty(address)) return;
        // The headers go only to addresses that IsOurs accepts, and must be set before OpenURL.
        if (useOrvauth && WebAddresses.IsOurs(address)) VrncBridge.SetWebViewHeaders(page.SetHeaderField);
        page.OpenURL(address, reopen, true, bool.TryParse(FlowNode_Variable.Get(SummonNewsVariable), out bool news) && news);
        FlowNode_Variable.Set(AddressVariable, "");
        FlowNode_Variable.Set(SummonNewsVariable, bool.FalseString);
    }

    protected override void Awake()
    {
        Target = Target.OrNull() ?? this.InChildren<WebView>(inactive: true);
        GameUtility.SetGameObjectActive(Caution, false);
        SetClose(static _ => GlobalEvent.Invoke("WEBVIEW_DELETE"), Target.OrNull()?.Btn_Close);
    }

    protected override void Start() => StartTask(Open());

    private IEnumerator Open()
    {
        // Variables set later in the frame of Start still count.
        yield return null;
        UpdateWebView(reopen: false);
    }
}
