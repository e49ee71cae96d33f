namespace VIDA;

// Asking for messages, and keeping those that came.
public partial class ChatWindow
{
    private const float SPAN_UPDATE_WORLD_MESSAGE_UIOPEN = 10, SPAN_UPDATE_ROOM_MESSAGE_UIOPEN = 7, SPAN_UPDATE_GUILD_MESSAGE_UIOPEN = 7;
    private const float SPAN_UPDATE_MESSAGE_UICLOSE = 20;

    private static readonly float[] OpenSpans = [SPAN_UPDATE_WORLD_MESSAGE_UIOPEN, SPAN_UPDATE_ROOM_MESSAGE_UIOPEN, SPAN_UPDATE_GUILD_MESSAGE_UIOPEN];
    private static readonly float[] ClosedSpans = [SPAN_UPDATE_MESSAGE_UICLOSE, SPAN_UPDATE_MESSAGE_UICLOSE, SPAN_UPDATE_MESSAGE_UICLOSE];

    /// <summary>A room's talk goes on through the battle, whose scene has a window of its own.</summary>
    private static ChatLog? CacheRoomChatLog;
    private static long system_message_local_id;

    private readonly Dictionary<eChatType, ChatLog> mLogs = [];

    // Tabs that are fetched anew when they are next chosen.
    private readonly HashSet<eChatType> mStale = [];

    private readonly HashSet<eChatType> mUnread = [];

    // Tabs of which it is known what was said there, even if that is nothing.
    private readonly HashSet<eChatType> mHeard = [];

    // Seconds until world, room and guild are asked for again.
    private readonly float[] mRestTime_Opend = new float[3], mRestTime_Closed = new float[3];
    private float mRestTime_Maintenance;
    private long mCurrentGuildId;

    /// <summary>A question is under way, or its answer is being drawn.</summary>
    public bool IsRequesting { get; private set; }

    public ChatLog? GetChatLogInstance(eChatType type) => type == eChatType.None ? null : LogOf(type);

    public void ForceUpdateChatLog(eChatType type)
    {
        if (type != eChatType.None) mRestTime_Opend[TimerOf(type)] = 0;
    }

    public void RequestChatLog(eChatType type, bool force_request)
    {
        if (type is eChatType.World or eChatType.Official) RequestWorldChatLog();
        else if (type == eChatType.Room) RequestRoomChatLog(LogOf(type).LastMessageIdServer, force_request);
        else if (type == eChatType.Guild) RequestGuildChatLog();
    }

    public void RequestWorldChatLog() => Ask<FlowNode_ReqChatMessageWorld>(PINID_OU_REQUEST_WORLD,
        node => node.SetChatMessageInfo(GlobalVars.CurrentChatChannel, 0, MAX_CHAT_LOG_ITEM, LogOf(eChatType.World).LastMessageIdServer));

    public void RequestRoomChatLog(long exclude_id, bool force_request)
    {
        if (!room_info.IsActive && (exclude_id <= 0 || !force_request)) return;
        string token = room_info.IsActive ? GlobalVars.SelectedMultiPlayRoomName : "";
        Ask<FlowNode_ReqChatMessageRoom>(PINID_OU_REQUEST_ROOM, node => node.SetChatMessageInfo(token, 0, MAX_CHAT_LOG_ITEM, exclude_id, force_request));
    }

    public void RequestGuildChatLog()
    {
        if (Player.PlayerGuild is not { } place || !place.IsJoined && mCurrentGuildId == 0) return;
        long guild = place.IsJoined ? place.Gid : 0;
        var log = LogOf(eChatType.Guild);
        if (guild != mCurrentGuildId) log.Clear();
        mCurrentGuildId = guild;
        Ask<FlowNode_ReqChatMessageGuild>(PINID_OU_REQUEST_GUILD, node => node.SetChatMessageInfo(0, MAX_CHAT_LOG_ITEM, log.LastMessageIdServer));
    }

    /// <summary>Fetches a tab anew, and the others when they are next chosen: the channel has changed, or whom the player blocks.</summary>
    public void ResetChatLog(eChatType type)
    {
        CheckChannelUpdate();
        UpdateChannelPanel();
        mStale.UnionWith([eChatType.World, eChatType.Room, eChatType.Guild]);
        if (type == eChatType.None) type = eChatType.World;
        mStale.Remove(type);
        Reload(type);
    }

    public void SetChatLog(ChatLog? log, eChatType type)
    {
        if (log is null) return;
        if (!(mOpened && type == mCurrentChatType) && log.messages.Exists(IsNewFromOthers)) mUnread.Add(type);
        var shown = LogOf(type);
        var before = shown.messages;
        shown.AddMessage(type == eChatType.Official ? log.official_messages : log.messages);
        shown.is_dirty |= mHeard.Add(type) || shown.messages.Except(before).Any(); // what the game itself wrote may bear a later time
        SaveRoomChatLogCache();
    }

    /// <summary>Whether others have said something there that the player hasn't seen. Who comes and goes doesn't count.</summary>
    public bool HasUnread(eChatType type) => mUnread.Contains(type);

    /// <summary>Of what was kept of the room, the client's own lines stay, and what the server still has.</summary>
    public void SetChatLogAndSystemMessageMerge(ChatLog? server_chat_log, long exclude_id)
    {
        if (server_chat_log is null) return;
        var cached = CacheRoomChatLog?.messages ?? [];
        var dropped = cached.FindAll(line => !line.IsSystemLine() && line.id != exclude_id && !server_chat_log.Has(line.id));
        var room = mLogs[eChatType.Room] = new ChatLog();
        foreach (var line in cached.Except(dropped).Concat(server_chat_log.messages)) room.AddMessage(line);

        // The server was not asked about the first line. If others of its writer are gone, the writer was blocked.
        if (cached.Find(line => line.id == exclude_id) is { } first && dropped.Exists(line => line.fuid == first.fuid)) room.RemoveByIndex(room.messages.IndexOf(first));
        SaveRoomChatLogCache();
    }

    private static bool IsNewFromOthers(ChatLogParam line) =>
        !line.IsSystemLine() && line.fuid != Player.FUID && line.posted_at > TimeManager.FromDateTime(Player.LoginDate);

    private static long GenerateSystemMessageId() => --system_message_local_id;

    private static int TimerOf(eChatType type) => type == eChatType.Official ? 0 : (int)type - 1;

    private static ChatLog CopyChatLog(ChatLog source)
    {
        var copy = new ChatLog();
        copy.AddMessage(source.messages);
        return copy;
    }

    /// <summary>Its first answer is still on the way.</summary>
    private bool IsAwaited(eChatType type) =>
        !mHeard.Contains(type) && (type is eChatType.World or eChatType.Official || type == eChatType.Guild && Player.PlayerGuild is { IsJoined: true });

    private ChatLog LogOf(eChatType type) => mLogs.TryGetValue(type, out var log) ? log : mLogs[type] = new();

    private void SaveRoomChatLogCache() => CacheRoomChatLog = CopyChatLog(LogOf(eChatType.Room));

    private void Ask<T>(int pin, Action<T> prepare) where T : FlowNode_ReqChatMessage
    {
        if (this.Get<T>() is not { } node) return;
        prepare(node);
        IsRequesting = true;
        Fire(pin);
    }

    private void Reload(eChatType type)
    {
        ClearAllItems();
        SaveRoomChatLogCache();
        var log = LogOf(type);
        long top = log.TopMessageIdServer;
        log.Clear(); // so that it is drawn again even if it stays empty
        if (type == eChatType.Room) RequestRoomChatLog(top, true);
        else RequestChatLog(type, false);
    }

    /// <summary>After a failure the panel lies over everything, so nobody but the window itself can ask again.</summary>
    private void AskWhetherOpenAgain()
    {
        if (!Maintenance || !GameUtility.Config_ChatState.Value || IsRequesting || (mRestTime_Maintenance -= Clock.Delta) > 0) return;
        mRestTime_Maintenance = SPAN_UPDATE_MESSAGE_UICLOSE;
        RequestWorldChatLog();
    }

    private void Wait(float[] timers, float[] spans)
    {
        if (IsRequesting) return;
        if (mCurrentChatType != eChatType.None && TimerOf(mCurrentChatType) is var due && timers[due] <= 0)
        {
            timers[due] = spans[due];
            RequestChatLog(mCurrentChatType, false);
            return;
        }
        for (int i = 0; i < timers.Length; i++) timers[i] = Math.Max(0, timers[i] - Clock.Delta);
    }

    private sealed class State_Init : State<ChatWindow>
    {
        public override void Update(ChatWindow self)
        {
            if (GlobalVars.CurrentChatChannel <= 0) return;
            self.CheckChannelUpdate();
            self.UpdateChannelPanel();
            self.mState!.GotoState<State_WaitClosed>();
        }
    }

    private sealed class State_WaitClosed : State<ChatWindow>
    {
        public override void Begin(ChatWindow self) => ClosedSpans.CopyTo(self.mRestTime_Closed, 0);

        public override void Update(ChatWindow self)
        {
            if (self.mOpened) self.mState!.GotoState<State_WaitOpened>();
            else self.Wait(self.mRestTime_Closed, ClosedSpans);
        }
    }

    private sealed class State_WaitOpened : State<ChatWindow>
    {
        public override void Begin(ChatWindow self)
        {
            if (!self.IsInitialized) Array.Clear(self.mRestTime_Opend);
            self.IsInitialized = true;
        }

        public override void Update(ChatWindow self)
        {
            if (self.mOpened) self.Wait(self.mRestTime_Opend, OpenSpans);
            else self.mState!.GotoState<State_WaitClosed>();
        }
    }
}
