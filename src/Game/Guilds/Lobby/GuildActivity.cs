namespace VIDA;

/// <summary>The newest of the guild's talk, in its yard. A touch opens all of it, or tells more of who has spoken.</summary>
[Pin(PIN_INPUT_OPEN, "チャットウィンドウを開く", PinTypes.Input, 10)]
[Pin(PIN_OUTPUT_SPEAKER, "Speaker", PinTypes.Output, 30)]
public class GuildActivity : GuildScreen
{
    public const int PIN_INPUT_OPEN = 10, PIN_OUTPUT_SPEAKER = 30;
    private const int Shown = 20;

    /// <summary>Seconds between two looks, and as long as nothing has been said.</summary>
    public float REFRESH_TIMEING = 5, FIRST_REFRESH_TIMING = 1;
    public ChatLogItem mLogTemplate;
    public ScrollView mScrollRect;
    public GameObject mMaintenancePanel;

    private float mElapsedTime;
    private int mCreatedChatLogItems;
    private long mLastLine = -1, mLastMessageId = -1;
    private bool mIsNeedUpdateScroll;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_OPEN) OpenChatWindow();
    }

    public void OpenChatWindow()
    {
        if (ChatWindow.Current is not { } chat) return;
        chat.ChangeChatTypeTab(ChatWindow.eChatType.Guild);
        chat.Open();
    }

    protected override void Start() => mElapsedTime = REFRESH_TIMEING;

    protected override void Update()
    {
        if (ChatWindow.Current is not { } chat) return;
        mMaintenancePanel.SetActive(chat.IsMaintenance);
        if (chat.IsMaintenance) return;
        if (mIsNeedUpdateScroll) (mScrollRect.NormalizedPosition, mIsNeedUpdateScroll) = (Vector2.Zero, false); // the new lines have been laid out
        mElapsedTime += Clock.Delta;
        if (mElapsedTime < (mCreatedChatLogItems == 0 ? FIRST_REFRESH_TIMING : REFRESH_TIMEING) || chat.IsRequesting) return;
        mElapsedTime = 0;
        Refresh(chat);
        chat.RequestGuildChatLog();
    }

    private void Refresh(ChatWindow chat)
    {
        if (chat.GetChatLogInstance(ChatWindow.eChatType.Guild) is not { } log || log.Newest?.id == mLastLine) return;
        mLastLine = log.Newest?.id ?? -1;
        bool showsEnd = mScrollRect.NormalizedPosition.Y <= 0;
        chat.RefreshChatLogView(log); // masks what may not be said
        mCreatedChatLogItems = mLogTemplate.Repeat(log.messages.TakeLast(Shown), (row, line) => row.SetParam(line, speaker => ShowPlayer(speaker.uid, PIN_OUTPUT_SPEAKER))).Count;
        mIsNeedUpdateScroll = showsEnd || log.LastMessageIdServer != mLastMessageId; // the game's own lines take nobody away from older ones
        mLastMessageId = log.LastMessageIdServer;
    }
}
