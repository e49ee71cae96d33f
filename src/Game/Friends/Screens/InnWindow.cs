using System.Net;

namespace VIDA;

/// <summary>The place from which everything about friends is reached.</summary>
[Pin(1, "Refresh", PinTypes.Input)]
[Pin(10, "退店", PinTypes.Output)]
public class InnWindow : Screen
{
    public GameObject? NotificationBadge;
    public GameObject? FriendPresentButton;
    public Button? DeclineAll;

    public override void Activated(int pinID) => Refresh();

    public void Refresh()
    {
        var hub = GameManager.Instance;
        if (NotificationBadge.OrNull() is { } badge)
        {
            badge.SetActive(hub.Player.FollowerNum > 0);
            GameParameter.UpdateAll(badge);
        }
        DeclineAll.OrNull()?.Interactable = hub.Player.FollowerNum > 0;
        GameUtility.SetGameObjectActive(FriendPresentButton, hub.MasterParam.IsFriendPresentItemParamValid());
    }

    protected override void Start() => GameManager.Instance.OnSceneChange += OnGoOutInn;

    protected override void OnDestroy()
    {
        if (GameManager.GetInstanceIfInitialized() is { } hub) hub.OnSceneChange -= OnGoOutInn;
    }

    private bool OnGoOutInn()
    {
        Fire(10);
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
        if (found.Unit is { } unit) DataSource.Bind(GameObject, unit);
    }
}

[NodeType("System/ClipBoard/CopyFriendID")]
[Pin(0, "コピー", PinTypes.Input)]
[Pin(1, "成功", PinTypes.Output)]
[ReachesOnly(Hosting.WithOthers)]
public class FlowNode_CopyFriendID : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        Hostprobe.App.SetClipboard(GameManager.Instance.Player.FUID);
        Enabled = false;
        ActivateOutputLinks(1);
    }
}

/// <summary>
/// Opens an invitation to the game in a messaging service, whose address ends where the invitation is to follow. Where a service has no address,
/// the player gets the words to send them by whatever way there is.
/// </summary>
[NodeType("System/Invite Friend")]
[Pin(0, "Whatsapp", PinTypes.Input)]
[Pin(1, "Line", PinTypes.Input)]
[Pin(2, "Twitter", PinTypes.Input)]
[Pin(10, "Success", PinTypes.Output)]
[ReachesOnly(Hosting.Operated)]
public class FlowNode_InviteFriend : FlowNode
{
    public string WhatsappAddress = "", TwitterAddress = "";

    public override void OnActivate(int pinID)
    {
        if (pinID is < 0 or > 2) return;
        var (channel, address) = pinID switch { 0 => ("WhatsApp", WhatsappAddress), 1 => ("Line", LocalizedText.Get("sys.MP_LINE_HTTP")), _ => ("Twitter", TwitterAddress) };
        string text = string.Join('\n', LocalizedText.Get("sys.SHARE_SUBJECT"), LocalizedText.Get("sys.SHARE_MESSAGE"), LocalizedText.Get("sys.SHARE_URL"));
        string words = $"{text}?pid=User_invite&c={channel}", escaped = WebUtility.UrlEncode(words);
        if (address == "") ShareSheet.Service.Send(words);
        else Application.OpenAddress(address + (pinID == 2 ? escaped : escaped.Replace("+", "%20")));
        ActivateOutputLinks(10);
    }
}
