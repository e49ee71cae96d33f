/*
 * Puts the headline of the held news on the poster and tells home when other news follow. Awake
 * copies the static mPubinfo into the node while there are active login infos, and OnActivate
 * turns that copy into an address for the flow. OnDestroy stores the token and drops the static
 * state, so a later SetPubInfo with another token makes IsChangePubInfo true. LoginNewsChecker
 * asks for that in its Update.
 */
namespace VIDA;

/// <summary>Shows the headline of the latest news under the poster, and knows its page.</summary>
[NodeType("System/Login/LoginNewsInfo", DefaultNodeColor)]
[Pin(PIN_SET_URL, "SetUrl", PinTypes.Input)]
[Pin(PIN_OPEN_NEWS, "OpenNews", PinTypes.Output)]
public partial class LoginNewsInfo : FlowNode
{
    public const int PIN_SET_URL = 1, PIN_OPEN_NEWS = 2;
    public const string URL_KEY = "LOGIN_NEWS_URL";

    /// <summary>
    /// Shared with IsChangePubInfo, which stays false as long as a poster shows its news.
    /// </summary>
    private static bool isShowNews;

    public GameObject? mRootNewsInfoObj;
    public Label? mTitleText;

    private JSON_PubInfo? mCurrentPubInfo;

    /// <summary>The very first news that a device hears of are no change.</summary>
    public static bool IsChangePubInfo => mPubinfo is { token: { Length: > 0 } now } && !isShowNews &&
        PlayerPrefsUtility.GetString(TokenBefore) is { Length: > 0 } before && before != now;

    public string PageID => "?id=" + mCurrentPubInfo?.id;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_SET_URL) return;
        // With news the variable gets only a query, such as "?id=7" for the id 7; without news it
        // gets the host, and PIN_OPEN_NEWS stays silent.
        FlowNode_Variable.Set(URL_KEY, mCurrentPubInfo is null ? Network.NewsHost : PageID);
        if (mCurrentPubInfo is not null) ActivateOutputLinks(PIN_OPEN_NEWS);
    }

    protected override void Awake()
    {
        base.Awake();
        mCurrentPubInfo = GameManager.Instance.MasterParam.GetActiveLoginInfos() is [_, ..] ? mPubinfo : null;
        isShowNews = mCurrentPubInfo is not null;
        GameUtility.SetGameObjectActive(mRootNewsInfoObj, isShowNews);
        if (mCurrentPubInfo is { message.Length: > 0 } && mTitleText) mTitleText!.Text = Fitted(mCurrentPubInfo.message.TrimEnd('\n'), mTitleText);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Has to come before mPubinfo is cleared, because it reads the token from there.
        UpdateBeforePubInfo(); // it has been seen
        (isShowNews, mPubinfo) = (false, null);
    }

    private static string Fitted(string headline, Label place)
    {
        var room = ((RectTransform)place.Transform).Rect.Size;
        // Shortened by one character at a time until the text fits, but not below one. A cut
        // headline then gives up one more for the mark: if 15 of 20 characters fit, 14 and the
        // mark remain.
        int length = headline.Length;
        while (length > 1 && place.Measure(headline[..length], room).Size.Y > room.Y) length--;
        return length == headline.Length ? headline : headline[..(length - 1)] + LocalizedText.Get("sys.TEXT_OVER_SUBSTITUTION");
    }
}

/// <summary>Has home show the poster again when news come in.</summary>
public class LoginNewsChecker : Component
{
    protected override void Update()
    {
        if (LoginNewsInfo.IsChangePubInfo) HomeWindow.Current?.ChangeNewsState();
    }
}
