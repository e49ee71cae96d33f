/*
 * Serves the inn and its neighbours: the window with the ways to friends, the window for a search
 * result, and two flow nodes that copy the player's id and send invitations. They don't call one
 * another. InnWindow follows its pin and the scene change of GameManager, the nodes follow their
 * input pins, and FriendFoundWindow reads GlobalVars.FoundFriend once in Awake, so that must be
 * set before the window appears.
 */
using System.Net;

namespace VIDA;

/// <summary>The place from which everything about friends is reached.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_OUT_LEAVE, "退店", PinTypes.Output)]
public class InnWindow : Screen
{
    public const int PIN_IN_REFRESH = 1, PIN_OUT_LEAVE = 10;

    public GameObject? NotificationBadge;
    public GameObject? FriendPresentButton;
    public Button? DeclineAll;

    /// <summary>Where a player without friends finds some: whoever has asked, or else anybody.</summary>
    public GameObject? ToRequests, ToFind;

    public override void Activated(int pinID) => Refresh();

    /// <summary>
    /// Everything but the present button hangs on FollowerNum. With 3 followers the badge and
    /// ToRequests show, DeclineAll can be pressed and ToFind is hidden; with 0 it is the other way
    /// round.
    /// </summary>
    public void Refresh()
    {
        var hub = GameManager.Instance;
        if (NotificationBadge.OrNull() is { } badge)
        {
            badge.SetActive(hub.Player.FollowerNum > 0);
            GameParameter.UpdateAll(badge);
        }
        DeclineAll.OrNull()?.Interactable = hub.Player.FollowerNum > 0;
        GameUtility.SetGameObjectActive(ToRequests, hub.Player.FollowerNum > 0);
        GameUtility.SetGameObjectActive(ToFind, hub.Player.FollowerNum == 0);
        GameUtility.SetGameObjectActive(FriendPresentButton, hub.MasterParam.IsFriendPresentItemParamValid());
    }

    /// <summary>
    /// The manager holds this handler until OnDestroy takes it off; otherwise a later scene change
    /// would call into a window that is gone.
    /// </summary>
    protected override void Start() => GameManager.Instance.OnSceneChange += OnGoOutInn;

    protected override void OnDestroy()
    {
        if (GameManager.GetInstanceIfInitialized() is { } hub) hub.OnSceneChange -= OnGoOutInn;
    }

    private bool OnGoOutInn()
    {
        Fire(PIN_OUT_LEAVE);
        return true;
    }
}

/// <summary>Shows whom a search has found.</summary>
public class FriendFoundWindow : Component
{
    protected override void Awake()
    {
        if (GlobalVars.FoundFriend is not { } found) return;
        DataSource.Bind(GameObject, found);
        // The unit is bound on its own as well, so that whatever looks for a unit rather than a
        // friend finds it here.
        if (found.Unit is { } unit) DataSource.Bind(GameObject, unit);
    }
}

[NodeType("System/ClipBoard/CopyFriendID")]
[Pin(PIN_IN_COPY, "コピー", PinTypes.Input)]
[Pin(PIN_OUT_COPIED, "成功", PinTypes.Output)]
[ReachesOnly(Hosting.WithOthers)]
public class FlowNode_CopyFriendID : FlowNode
{
    public const int PIN_IN_COPY = 0, PIN_OUT_COPIED = 1;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_COPY) return;
        Hostprobe.App.SetClipboard(GameManager.Instance.Player.FUID);
        Enabled = false;
        ActivateOutputLinks(PIN_OUT_COPIED);
    }
}

/// <summary>
/// Opens an invitation to the game in a messaging service, whose address ends where the invitation is to follow. Where a service has no address,
/// the player gets the words to send them by whatever way there is.
/// </summary>
[NodeType("System/Invite Friend")]
[Pin(PIN_IN_WHATSAPP, "Whatsapp", PinTypes.Input)]
[Pin(PIN_IN_LINE, "Line", PinTypes.Input)]
[Pin(PIN_IN_TWITTER, "Twitter", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[ReachesOnly(Hosting.Operated)]
public class FlowNode_InviteFriend : FlowNode
{
    public const int PIN_IN_WHATSAPP = 0, PIN_IN_LINE = 1, PIN_IN_TWITTER = 2, PIN_OUT_SUCCESS = 10;

    public string WhatsappAddress = "", TwitterAddress = "";

    public override void OnActivate(int pinID)
    {
        // The three input pins must stay next to each other: this range lets them through, and the
        // switch below takes whatever is neither WhatsApp nor Line for Twitter.
        if (pinID is < PIN_IN_WHATSAPP or > PIN_IN_TWITTER) return;
        var (channel, address) = pinID switch
        {
            PIN_IN_WHATSAPP => ("WhatsApp", WhatsappAddress),
            PIN_IN_LINE => ("Line", LocalizedText.Get("sys.MP_LINE_HTTP")),
            _ => ("Twitter", TwitterAddress),
        };
        string text = string.Join('\n', LocalizedText.Get("sys.SHARE_SUBJECT"), LocalizedText.Get("sys.SHARE_MESSAGE"), LocalizedText.Get("sys.SHARE_URL"));
        // The query is attached to the end of the text, so SHARE_URL has to come last for it to
        // become part of that link. The whole text is then escaped, since a bare "&" would cut it
        // short inside the service's own address.
        string words = $"{text}?pid=User_invite&c={channel}", escaped = WebUtility.UrlEncode(words);
        // UrlEncode turns a space into "+" and a real plus into "%2B", so the replacement touches
        // spaces alone: "a b+c" becomes "a+b%2Bc" and then "a%20b%2Bc". The share sheet gets the
        // plain words. Success follows in either case, without waiting to learn whether anything
        // was sent.
        if (address == "") ShareSheet.Service.Send(words);
        else Application.OpenAddress(address + (pinID == PIN_IN_TWITTER ? escaped : escaped.Replace("+", "%20")));
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}
