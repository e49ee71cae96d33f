using System.Globalization;

namespace VIDA;

/// <summary>Takes the link that called the game up, as soon as the player may be interrupted: an invitation to a room, or a campaign's serial.</summary>
[NodeType("Event/OnUrlSchemeLaunch", DefaultNodeColor)]
[Pin(PIN_START_CHECK, "StartCheck", PinTypes.Input)]
[Pin(PIN_INVITATION, "OnMultiPlayLINE", PinTypes.Output)]
[Pin(PIN_CAMPAIGN, "OnQRCodeAccess", PinTypes.Output)]
public partial class FlowNode_OnUrlSchemeLaunch : FlowNodePersistent
{
    public const int PIN_START_CHECK = 102, PIN_INVITATION = 1, PIN_CAMPAIGN = 2;
    public const string Prefix = "jp.co.zq5.tessaril://join?param=";

    /// <summary>It only keeps links from being read at a glance, and guards nothing.</summary>
    public const int MP_LINE_ENCODE_KEY = 4021;

    // The campaign that the last link led to.
    public static bool IsQRAccess;
    public static int QRCampaignID = -1;
    public static string QRSerialID = "";

    /// <summary>The last invitation that came, and the one that the player accepted.</summary>
    public static LINEParam LINEParam_Pending = new(), LINEParam_decided = new();

    private static FlowNode_OnUrlSchemeLaunch? mInstance;

    private bool StartCheck, StartExec;

    public static FlowNode_OnUrlSchemeLaunch? Instance => mInstance.OrNull();

    /// <summary>A link waits, or what the last one began has not come to its end.</summary>
    public static bool IsExecuting => !string.IsNullOrEmpty(UrlScheme.Instance.ParamString) || Instance is { StartCheck: false };

    private static bool MayInterrupt =>
        FlowNode_GetCurrentScene.IsAfterLogin() && GameManager.GetInstanceIfInitialized() is { Player.Name.Length: > 0 } && EventSystem.Current.OrNull()?.Module is { Enabled: true } &&
        !Network.IsConnecting && HomeWindow.Current is not { IsSceneChanging: true } && !BlockInterrupt.IsBlocked(BlockInterrupt.EType.URL_SCHEME_LAUNCH) &&
        !CriticalSection.IsActive && GlobalVars.IsTutorialEnd &&
        (GameUtility.GetCurrentScene() != GameUtility.EScene.HOME || HomeWindow.Current is { IsReadyInTown: true });

    /// <summary>Makes the link for some pairs, such as "iname=A&amp;type=0&amp;creatorFUID=B&amp;roomid=1".</summary>
    public static string LinkFor(string pairs) => Prefix + Encode(pairs);

    /// <summary>The part of a link that follows <see cref="Prefix"/>.</summary>
    public static string Encode(string pairs) => Uri.EscapeDataString(Convert.ToBase64String(MyEncrypt.Encrypt(MP_LINE_ENCODE_KEY, pairs) ?? []));

    /// <summary>The link in a text, such as an invitation that was copied whole.</summary>
    public static string? FindLink(string text)
    {
        int start = text.IndexOf(Prefix, StringComparison.Ordinal), end = start + Prefix.Length;
        if (start < 0) return null;
        while (end < text.Length && (char.IsAsciiLetterOrDigit(text[end]) || text[end] == '%')) end++;
        return text[start..end];
    }

    public static string[]? ParseSchemeParams(string? link, int key)
    {
        if (key == -1 || link?.Split('?') is not [_, var query, ..] || query.Split('=') is not [_, var payload, ..]) return null;
        try
        {
            return MyEncrypt.Decrypt(key, Convert.FromBase64String(Uri.UnescapeDataString(payload)))?.Split('&');
        }
        catch (FormatException)
        {
            DebugUtility.LogError("UrlScheme invalid param");
            return null;
        }
    }

    public static LINEParam? Analyze(string? link) => Invitation(ParseSchemeParams(link, MP_LINE_ENCODE_KEY));

    /// <summary>Follows a link that the player has pasted. Whoever does so has come to the end of the last one, even if that led here.</summary>
    public static void Follow(string link)
    {
        Instance?.OnActivate(PIN_START_CHECK);
        UrlScheme.Instance.ParamString = link;
    }

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_START_CHECK) (StartCheck, StartExec) = (true, false);
    }

    /// <summary>Uses up the link that waits. False if there is none, it can't be read, or it asks for nothing new.</summary>
    public bool UpdatePendingParam()
    {
        if (UrlScheme.Instance.ParamString is not { Length: > 0 } link) return false;
        UrlScheme.Instance.ParamString = null;
        (IsQRAccess, QRCampaignID, QRSerialID) = (false, -1, "");
        string[]? pairs = ParseSchemeParams(link, MP_LINE_ENCODE_KEY);
        if (ValuesOf(pairs, "qraccess", "campaignid", "serialid") is [var access, var campaign, var serial] && Number(campaign) is { } id)
        {
            (IsQRAccess, QRCampaignID, QRSerialID) = (access is not ("" or "0"), id, serial);
            return true;
        }
        if (Analyze(link) is not { } invitation || invitation == LINEParam_decided && SitsIn(invitation)) return false;
        LINEParam_Pending = invitation;
        return true;
    }

    protected override void Awake()
    {
        base.Awake();
        mInstance = this;
    }

    protected override void Update()
    {
        if (string.IsNullOrEmpty(UrlScheme.Instance.ParamString)) return;
        if (StartExec) UpdatePendingParam();
        if (!StartCheck || !MayInterrupt || !UpdatePendingParam()) return;
        var player = GameManager.Instance.Player;
        if (!IsQRAccess && LevelLock.ShowLockMessage(player.Lv, player.VipRank, UnlockTargets.MultiPlay, isNamed: true)) return;
        (StartCheck, StartExec) = (false, true);
        ActivateOutputLinks(IsQRAccess ? PIN_CAMPAIGN : PIN_INVITATION);
    }

    private static bool SitsIn(LINEParam invitation) => PhotonManager.IsInRoom && PhotonManager.Instance.GetCurrentRoom()?.data is { isLine: true } room &&
        (room.questIname, room.ownerFUID, room.type) == (invitation.iname, invitation.creatorFUID, invitation.roomType);

    private static LINEParam? Invitation(string[]? pairs) =>
        ValuesOf(pairs, "iname", "type", "creatorFUID", "roomid") is [var quest, var type, var creator, var room]
        && Number(type) is { } kind and >= (int)PhotonRoomData.RoomType.Coop and <= (int)PhotonRoomData.RoomType.Tower && Number(room) is { } id
            ? new() { iname = quest, roomType = (PhotonRoomData.RoomType)kind, creatorFUID = creator, roomid = id }
            : null;

    /// <summary>Null unless the pairs have exactly these names, in whatever order.</summary>
    private static string[]? ValuesOf(string[]? pairs, params string[] names)
    {
        if (pairs?.Length != names.Length) return null;
        string[][] split = Array.ConvertAll(pairs, static pair => pair.Split('='));
        string[] values = [.. names.Select(name => Array.Find(split, pair => pair.Length == 2 && pair[0] == name)?[1]).OfType<string>()];
        return values.Length == names.Length ? values : null;
    }

    private static int? Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : null;

    public sealed record LINEParam
    {
        public string iname = "", creatorFUID = "";
        public PhotonRoomData.RoomType roomType;
        public int roomid;
    }
}

/// <summary>Goes on once no link is being dealt with.</summary>
[NodeType("Event/WaitUrlSchemeObserver", DefaultNodeColor)]
[Pin(102, "Start", PinTypes.Input)]
[Pin(0, "Finished", PinTypes.Output)]
public class FlowNode_WaitUrlSchemeObserver : FlowNode
{
    public override void OnActivate(int pinID) => Enabled |= pinID == 102;

    protected override void Update()
    {
        if (FlowNode_OnUrlSchemeLaunch.IsExecuting) return;
        Enabled = false;
        ActivateOutputLinks(0);
    }
}

/// <summary>Has a film ended before a link changes the scene.</summary>
[NodeType("Scene/CheckSceneChangeUrlScheme", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "CheckStart", PinTypes.Input)]
[Pin(PIN_OUT_MOVIE_ENDED, "MovieEndEvent", PinTypes.Output)]
[Pin(PIN_OUT_FINISHED, "CheckFinished", PinTypes.Output)]
public class FlowNode_CheckSceneChangeUrlScheme : FlowNodePersistent
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_MOVIE_ENDED = 10, PIN_OUT_FINISHED = 100;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CHECK) StartTask(Check());
    }

    private System.Collections.IEnumerator Check()
    {
        if (StreamingMovie.IsPlaying)
        {
            StreamingMovie.Instance.IsNotReplay = true;
            ActivateOutputLinks(PIN_OUT_MOVIE_ENDED);
        }
        do yield return null;
        while (StreamingMovie.IsPlaying);
        yield return null;
        ActivateOutputLinks(PIN_OUT_FINISHED);
    }
}
