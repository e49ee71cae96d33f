using System.Text.Json;
using static VIDA.ChatLogParam;
using static VIDA.ChatWindow;

namespace VIDA;

/// <summary>One row of a chat: somebody else's words on the left, the player's on the right, a line of the game's, or an announcement.</summary>
public class ChatLogItem : Component
{
    private const int ShownOfId = 4, JustNow = 11;

    public GameObject? MessageRoot;
    public Side Left = new(), Right = new();
    public GameObject? SystemMessageRootObj;
    public Label? SystemMessageTextObj, SystemPostAtObj;
    public Button? GuildInviteButton;
    public Label? GuildInviteMessage;
    public GameObject? GuildRaidPartyParent;
    public Label? GuildRaidPartyMessage;
    public GameObject? OfficialMessageRootObj;
    public Label? OfficialMessageTitleObj, OfficialMessageTextObj;
    public WebHelpButton? OfficialJumpURLObj;

    private Action<ChatLogParam>? _CurrentListener;

    public ChatLogParam? ChatLogParam { get; private set; }

    /// <summary>How long ago something was.</summary>
    public static string GetPostAt(long postat) => (TimeManager.ServerTime - GameUtility.UnixtimeToLocalTime(postat)) switch
    {
        { Days: >= 1 } span => LocalizedText.Get("sys.CHAT_POSTAT_DAY", span.Days),
        { Hours: >= 1 } span => LocalizedText.Get("sys.CHAT_POSTAT_HOUR", span.Hours),
        { Minutes: >= 1 } span => LocalizedText.Get("sys.CHAT_POSTAT_MINUTE", span.Minutes),
        { Seconds: >= JustNow } span => LocalizedText.Get("sys.CHAT_POSTAT_SECOND", span.Seconds),
        _ => LocalizedText.Get("sys.CHAT_POSTAT_NOW"),
    };

    /// <param name="OnClickEvent">Hears a tap on the face of another player.</param>
    public void SetParam(ChatLogParam? param, Action<ChatLogParam>? OnClickEvent)
    {
        ChatLogParam = param;
        GameObject.SetActive(param is not null);
        if (param is null) return;
        bool isOwn = param.fuid == GameManager.Instance.Player.FUID;
        _CurrentListener = isOwn ? null : OnClickEvent;
        RefreshView(isOwn ? MessageTemplateType.User : param is ChatLogOfficialParam ? MessageTemplateType.Official
            : string.IsNullOrEmpty(param.fuid) ? MessageTemplateType.System : MessageTemplateType.OtherUser, param);
    }

    public void Clear() => SetParam(null, null);

    public void OnTapIcon()
    {
        if (ChatLogParam is { } line) _CurrentListener?.Invoke(line);
    }

    /// <summary>Says which battle is to be looked at.</summary>
    public void OnTapReport() => GuildRaidReportInfo.WantedReportId = ChatLogParam?.report_id ?? 0;

    private static void Write(Label? label, string text, bool rich = false)
    {
        if (label == null) return;
        (label.Rich, label.Text) = (rich, text); // what players write is never formatting
    }

    private static string InLanguage(string texts)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(texts)?.GetValueOrDefault(GameUtility.ConvertLanguageToISO639(GameUtility.Config_Language)) ?? "";
        }
        catch (JsonException)
        {
            return "";
        }
    }

    private static void Setup_UnitIcon(ChatLogParam param, RawImage? icon)
    {
        var hub = GameManager.Instance;
        if (icon == null || hub.FindUnitParam(param.icon) is not { } unit) return;
        var skin = string.IsNullOrEmpty(param.skin_iname) ? null : hub.MasterParam.GetArtifactParam(param.skin_iname);
        hub.ApplyTextureAsync(icon, AssetPath.UnitSkinIconSmall(unit, skin, param.job_iname));
    }

    private void RefreshView(MessageTemplateType type, ChatLogParam param)
    {
        DisableAll();
        switch (type)
        {
            case MessageTemplateType.User: ShowPlayer(Right, param); break;
            case MessageTemplateType.OtherUser: ShowPlayer(Left, param); break;
            case MessageTemplateType.System: ShowSystem(param); break;
            case MessageTemplateType.Official: ShowOfficial((ChatLogOfficialParam)param); break;
        }
    }

    private void DisableAll()
    {
        foreach (var part in new[] { MessageRoot, Left.Root, Right.Root, SystemMessageRootObj, GuildRaidPartyParent, OfficialMessageRootObj })
            GameUtility.SetGameObjectActive(part, false);
        GameUtility.SetGameObjectActive(GuildInviteButton, false);
    }

    private void ShowPlayer(Side side, ChatLogParam line)
    {
        var kind = line.messageType;
        if (kind == eChatMessageType.UNKNOWN || line.IsSystemLine()) return;
        GameUtility.SetGameObjectActive(MessageRoot, true);
        GameUtility.SetGameObjectActive(side.Root, true);
        Write(side.NameObj, line.name);
        Write(side.PostAtObj, GetPostAt(line.posted_at));
        Write(side.FuIDObj, LocalizedText.Get("sys.TEXT_CHAT_FUID", string.Concat(line.fuid!.TakeLast(ShownOfId))));
        Setup_UnitIcon(line, side.Icon);
        GameUtility.SetGameObjectActive(side.MessageBgImage, kind == eChatMessageType.MESSAGE);
        GameUtility.SetGameObjectActive(side.StampImageObj, kind == eChatMessageType.STAMP);
        if (kind == eChatMessageType.MESSAGE) Write(side.MessageTextObj, line.message);
        else if (kind == eChatMessageType.STAMP) side.StampImageObj.OrNull()?.Sprite = ChatStamp.PictureOf(line.stamp_id);
        else if (kind == eChatMessageType.GUILD_INVITE) ShowInvitation(line);
        else
        {
            GameUtility.SetGameObjectActive(GuildRaidPartyParent, true);
            Write(GuildRaidPartyMessage, line.message);
            DataSource.Bind(GameObject, line); // names the report
        }
    }

    private void ShowInvitation(ChatLogParam line)
    {
        GameUtility.SetGameObjectActive(GuildInviteButton, true);
        Write(GuildInviteMessage, line.message);
        var guild = GuildData.CreateDefault();
        guild.SetParam(line.gid, line.guild_name ?? "", new GuildEntryConditions { LowerLevel = line.lower_level, IsAutoApproval = line.is_auto_approval != 0, Policy = line.policy });
        guild.Emblem = line.award_id ?? "";
        DataSource.Bind(GameObject, guild);
        GameParameter.UpdateAll(GameObject);
    }

    private void ShowSystem(ChatLogParam line)
    {
        GameUtility.SetGameObjectActive(SystemMessageRootObj, true);
        Write(SystemMessageTextObj, line.type == 1 ? InLanguage(line.message) : line.message, rich: true);
        Write(SystemPostAtObj, GetPostAt(line.posted_at));
    }

    private void ShowOfficial(ChatLogOfficialParam notice)
    {
        GameUtility.SetGameObjectActive(OfficialMessageRootObj, true);
        Write(OfficialMessageTitleObj, notice.title);
        Write(OfficialMessageTextObj, notice.message, rich: true);
        if (OfficialJumpURLObj.OrNull() is not { } link) return;
        link.Target = link.GameObject;
        link.GameObject.RequireComponent<OfficialChatUrlJump>().Setup(notice.url ?? "", notice.title);
        link.GameObject.SetActive(!string.IsNullOrEmpty(notice.url));
    }

    /// <summary>The parts of one side of the row.</summary>
    [Serializable]
    public class Side
    {
        public GameObject? Root;
        public RawImage? Icon;
        public Label? NameObj, FuIDObj, PostAtObj, MessageTextObj;
        public Image? MessageBgImage, StampImageObj;
    }

    public class OfficialChatUrlJump : Component, IWebHelp
    {
        private string URL = "", Title = "";

        public void Setup(string url, string title) => (URL, Title) = (url, title);

        public bool GetHelpURL(out string url, out string title)
        {
            (url, title) = (URL, Title);
            return true;
        }
    }
}
