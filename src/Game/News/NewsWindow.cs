/*
 * Loads a page of news, or another page that the flow variable asks for, into the web view. Start
 * works out the address, adds query, headers and language, and listens for messages. A message
 * that MenuOf accepts closes the window and raises the menu's global event; others are ignored.
 */
using System.Globalization;
using Vrn;

namespace VIDA;

/// <summary>The game's newspaper. Its pages may send the player to a menu, by the global event of that name.</summary>
public class NewsWindow : Component
{
    public const string AccessType = "WEBVIEW_ACCESS_TYPE";

    private const string serialcode_url = "serial", invitation_url = "invitation";

    /// <summary>
    /// A page can raise only the events named here. The match is exact, including case, so a menu
    /// that pages should open has to be added by its full name.
    /// </summary>
    private static readonly string[] allow_change_scenes =
    [
        "MENU_ARENA", "MENU_MULTI", "MENU_INN", "MENU_PARTY", "MENU_SHOP", "MENU_SHOP_TABI", "MENU_SHOP_KIMAGURE", "MENU_SHOP_MONOZUKI", "MENU_UNITLIST",
        "MENU_QUEST", "MENU_DAILY", "MENU_GACHA", "MENU_REPLAY",
    ];

    public WebView? mWebView;
    public bool useOrvauth = true;

    /// <summary>Paths on the host of the news.</summary>
    public string whatsnew = "", whatsnew_urgency = "";

    protected override void Start()
    {
        if (!DebugManager.IsWebViewEnable() || mWebView.OrNull() is not { } page) return;
        var player = GameManager.Instance.Player;
        // Read before clearNewsType, which empties the hash that this answer depends on.
        bool urgent = NewsUtility.getNewsTypes() == NewsUtility.NewsTypes.Urgency;
        NewsUtility.clearNewsType();
        string address = Network.NewsHost + (urgent ? whatsnew_urgency : whatsnew);
        // Comes before the access type is looked at, so it gets the address of the news even if
        // another page opens.
        player.UpdateViewNewsTrophy(address);

        string? access = FlowNode_Variable.Get(AccessType);
        // Reset at once, so that the request counts for one opening. "1" leads to the serial page,
        // "3" to the invitation, "2" to the browser outside; other values keep the news.
        FlowNode_Variable.Set(AccessType, "0");
        if (access == "2")
        {
            Browser.Open(Network.OfficialUrl);
            return;
        }
        if (access is "1" or "3") address = Network.SiteHost + (access == "1" ? serialcode_url : invitation_url) + "?fuid=" + player.FUID;
        if (!urgent) address = Browser.WithQuery(address, "platform=android&time=" + TimeManager.ServerTime.ToString("yyMMddhh", CultureInfo.InvariantCulture));
        // Headers and listener are in place before Load, so that they already apply to the first
        // page.
        if (useOrvauth) VrncBridge.SetWebViewHeaders(page.SetHeaderField);
        page.MessageReceived += OnReceivedMessage;
        page.Load(Browser.InLanguage(address));
    }

    private void OnReceivedMessage(PageMessage message)
    {
        if (MenuOf(message) is not { } menu) return;
        Objects.Destroy(GameObject);
        GlobalEvent.Invoke(menu, this);
    }

    /// <summary>The menu to which a link of a page leads, if it is one that pages may open.</summary>
    internal static string? MenuOf(PageMessage message) =>
        message.Path == "scene" && message.Args.GetValueOrDefault("name") is { } menu && allow_change_scenes.Contains(menu) ? menu : null;
}
