/*
 * Loads a page over HTTP and shows its words as plain text in a label. OpenURL starts a call and a
 * Show task that waits for it, then writes either the stripped page or a failure text. The loading
 * field names the call that counts: a newer OpenURL replaces it, and a task whose call is no
 * longer the current one ends without touching the label. Header fields are copied when a page is
 * opened, so they must be set before that.
 */
using System.Collections;
using System.Net;
using System.Text.RegularExpressions;

namespace VIDA;

/// <summary>A window for a page of the game's site. There is no browser in the game, so it shows the page's words alone.</summary>
public partial class WebView : Component
{
    public Label? Text_Title;
    public Label? Text_Page;
    public Button? Btn_Close;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClose;

    private readonly Dictionary<string, string> headers = [];
    private HttpCall? loading;

    public void SetTitleText(string text) => GameUtility.SetText(Text_Title, text);

    public void SetHeaderField(string key, string value) => headers[key] = value;

    public void OpenURL(string url, bool reopen, bool inIsAppendLanguage, bool isGachaNews)
    {
        string? language = GameUtility.Config_Language switch { "french" => "fr", "german" => "de", "spanish" => "es", _ => null };
        // Callers pass isGachaNews for an address that already has a query, since it joins with
        // '&' rather than '?'. Other languages add nothing.
        if (inIsAppendLanguage && language is not null) url += $"{(isGachaNews ? '&' : '?')}lang={language}";
        loading?.Dispose();
        loading = new HttpCall("GET", url);
        foreach (var (key, value) in headers) loading.Headers[key] = value;
        loading.Send();
        StartTask(Show(loading));
    }

    public void BeginClose() => Objects.Destroy(GameObject);

    protected override void Awake() => Btn_Close.OrNull()?.Clicked.Add(() =>
    {
        OnClose?.Invoke(GameObject);
        BeginClose();
    });

    protected override void OnDestroy() => loading?.Dispose();

    private IEnumerator Show(HttpCall call)
    {
        while (call == loading && !call.IsDone) yield return null;
        if (call != loading) yield break;
        if (call.Status != 200) DebugUtility.Log("Something wrong in webview loading: " + call.Status);
        GameUtility.SetText(Text_Page, call.Status == 200 ? WordsOf(call.Text) : LocalizedText.Get("sys.WEB_PAGE_FAILED"));
    }

    /// <summary>
    /// Decoding comes last, so an escaped "&amp;lt;" isn't taken for a tag: "&lt;p&gt;a &amp;lt;
    /// b&lt;/p&gt;" ends as "a &lt; b".
    /// </summary>
    private static string WordsOf(string page) => WebUtility.HtmlDecode(Tags().Replace(Breaks().Replace(page, "\n"), "")).Trim();

    [GeneratedRegex(@"<br\s*/?>|</(p|h\d|li)>", RegexOptions.IgnoreCase)]
    private static partial Regex Breaks();

    /// <summary>
    /// The first branch drops head, script and style with their contents; the second would leave
    /// those contents as text.
    /// </summary>
    [GeneratedRegex(@"<(head|script|style)\b.*?</\1>|<[^>]*>", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex Tags();
}
