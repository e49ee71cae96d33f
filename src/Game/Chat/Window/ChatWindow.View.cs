using static VIDA.ChatLogParam;

namespace VIDA;

// The rows, the marks on the tabs, and the line that shows while the window is closed.
public partial class ChatWindow
{
    private readonly List<ChatLogItem> mItems = [];

    public void RefreshChatLogView(bool force_refresh)
    {
        if (GetChatLogInstance(mCurrentChatType) is { } log && (log.is_dirty || force_refresh))
        {
            log.is_dirty = false;
            Draw(log);
            SaveRoomChatLogCache();
        }
        IsRequesting = false;
    }

    /// <summary>Masks a log that another screen draws.</summary>
    public void RefreshChatLogView(ChatLog? target_chat_log)
    {
        foreach (var line in (target_chat_log?.messages ?? []).Where(static line => !line.IsSystemLine()))
            line.message = ChatUtility.ReplaceNGWord(line.message, mChatInspectionMaster, "*");
    }

    public void UpdateMessageBadgeState()
    {
        long signedIn = TimeManager.FromDateTime(Player.LoginDate);
        List<eChatType> news = [];
        Mark(eChatType.World, WordlChatBadge, signedIn);
        Mark(eChatType.Room, RoomChatBadge, signedIn);
        Mark(eChatType.Guild, GuildChatBadge, signedIn);
        Mark(eChatType.Official, OfficialChatBadge, PlayerPrefsUtility.GetLong(PlayerPrefsUtility.CHAT_OFFICIAL_MESSAGE_LAST_READ_DATE));
        if (mCurrentChatType == eChatType.Official && news.Contains(eChatType.Official))
            PlayerPrefsUtility.SetLong(PlayerPrefsUtility.CHAT_OFFICIAL_MESSAGE_LAST_READ_DATE, LogOf(eChatType.Official).LastMessagePostedAt);
        if (mOpened) mUnread.Remove(mCurrentChatType);
        RefreshMainBadge(news);
        UpdateClosingMessage(news);

        void Mark(eChatType tab, GameObject? badge, long since)
        {
            bool isNew = badge && LogOf(tab) is { is_dirty: true } log && log.LastMessagePostedAt > since;
            if (isNew && tab != eChatType.Room) news.Add(tab); // the town tells nothing of a room that was left
            GameUtility.SetGameObjectActive(badge, isNew && tab != mCurrentChatType);
        }
    }

    public string GetOneLineMessageText(ChatLogParam? line) => line switch
    {
        ChatLogOfficialParam notice => LocalizedText.Get("sys.TEXT_CLOSED_SHOW_MESSAGE", notice.title, notice.message),
        { messageType: eChatMessageType.MESSAGE or eChatMessageType.GUILD_INVITE } => LocalizedText.Get("sys.TEXT_CLOSED_SHOW_MESSAGE", line.name, Masked(line.message)),
        { messageType: eChatMessageType.STAMP } => LocalizedText.Get("sys.TEXT_CLOSED_SHOW_MESSAGE_STAMP", line.name),
        { messageType: eChatMessageType.GUILDRAID_PARTY } =>
            LocalizedText.Get("sys.TEXT_CLOSED_SHOW_MESSAGE", line.name, ChatUtility.ReplaceNGWord(line.message, mChatInspectionMaster, "*")),
        { messageType: eChatMessageType.SYSTEM or eChatMessageType.SYSTEM_GUILD } => line.message.Replace("\n", ""),
        _ => "",
    };

    private string Masked(string text) => ChatUtility.ReplaceIllegalWordsWithSubstitute(text, mChatInspectionMaster, '*');

    private void Redraw(bool forced)
    {
        UpdateMessageBadgeState();
        RefreshChatLogView(forced);
    }

    private void RefreshMainBadge(List<eChatType> news)
    {
        if (mOpened || news.Count > 0) GameUtility.SetGameObjectActive(UpdateMessageBadge, !mOpened);
    }

    /// <summary>The newest line shows while the window is closed. Announcements alone don't change it.</summary>
    private void UpdateClosingMessage(List<eChatType> news)
    {
        if (mOpened) ResetCloseShowMessage();
        else if (news.Any(static tab => tab != eChatType.Official))
            ClosedShowMessageText.OrNull()?.Text = GetOneLineMessageText(news.Select(tab => LogOf(tab).Newest).MaxBy(static line => line?.posted_at));
        GameUtility.SetGameObjectActive(ClosedShowMessage, ClosedShowMessageText is { Text: not "" });
    }

    private void ResetCloseShowMessage()
    {
        ClosedShowMessageText.OrNull()?.Text = "";
        GameUtility.SetGameObjectActive(ClosedShowMessage, false); // until somebody says something
    }

    private void ResetChatOff()
    {
        ResetCloseShowMessage();
        GameUtility.SetGameObjectActive(UpdateMessageBadge, false);
    }

    private void CreateChatMessageObjects()
    {
        while (MessageTemplate && mItems.Count < MAX_CHAT_LOG_ITEM) mItems.Add(Objects.Copy(MessageTemplate!, MessageRoot!.Transform).Get<ChatLogItem>()!);
    }

    private void DeleteChatMessageObjects()
    {
        foreach (var row in mItems) Objects.Destroy(row.GameObject);
        mItems.Clear();
    }

    private void ClearAllItems() => mItems.ForEach(static row => row.Clear());

    private void Draw(ChatLog log)
    {
        noMessagesText.OrNull()?.Enabled = log.messages.Count == 0 && !IsAwaited(mCurrentChatType);
        if (mCurrentChatType != eChatType.Official)
        {
            foreach (var line in log.messages.Where(static line => !line.IsSystemLine() && line.type != 1)) line.message = Masked(line.message);
        }
        foreach (var (i, row) in mItems.Index()) row.SetParam(log.messages.ElementAtOrDefault(i), OnTapUnitIcon);
        ShowNewest();
    }

    private void ShowNewest()
    {
        if (mItems.Count == 0 || ScrollView.OrNull() is not { } list) return;
        UiLayout.UpdateAll();
        list.NormalizedPosition = Vector2.Zero; // it is at the bottom
    }
}
