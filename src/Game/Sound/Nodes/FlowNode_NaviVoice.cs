namespace VIDA;

/// <summary>Lets the guide speak when the player enters a room, or does nothing for a while.</summary>
[NodeType("Sound/NaviVoice", DefaultNodeColor)]
[Pin(IdleOn, "放置ON", PinTypes.Input, 0)]
[Pin(IdleOff, "放置OFF", PinTypes.Input, 1)]
[Pin(103, "編成画面", PinTypes.Input, 2)]
[Pin(104, "ユニット強化画面", PinTypes.Input, 3)]
[Pin(105, "ガチャ画面", PinTypes.Input, 4)]
[Pin(Presents, "プレゼント画面", PinTypes.Input, 5)]
[Pin(107, "アイテム画面", PinTypes.Input, 6)]
[Pin(108, "ヘルプ画面", PinTypes.Input, 7)]
[Pin(109, "設定画面", PinTypes.Input, 8)]
[Pin(110, "招待ページ", PinTypes.Input, 9)]
[Pin(111, "レベルアップ", PinTypes.Input, 10)]
[Pin(1, "Out", PinTypes.Output, 11)]
[Pin(2, "再生終了", PinTypes.Output, 12)]
public class FlowNode_NaviVoice : FlowNodePersistent
{
    private const int IdleOn = 101, IdleOff = 102, FirstRoom = 103, Presents = 106, LastRoom = 111, FirstRoomLine = 8;
    private const string Guide = "uroboros";

    /// <summary>Speaks also when the player switched the guide's voice off.</summary>
    public bool isNaviVoiceOnly;
    public float IdleVoiceWaitTime = 30;

    private readonly List<string> mNotifyCueList = [];
    private readonly Random mRandom = new();
    private MySound.Voice? mVoice;
    private bool mWaitingForPlayEnd, mPlayIdleVoice;
    private float mPlayIdleVoiceWait;

    private static bool IsVoiceWanted => PlayerPrefsUtility.GetInt("NAVI_VOICE_OPTION", 1) == 1;

    public override void OnActivate(int pinID)
    {
        if (pinID is IdleOn or IdleOff)
        {
            (mPlayIdleVoice, mPlayIdleVoiceWait) = (pinID == IdleOn, IdleVoiceWaitTime);
            if (pinID == IdleOn) CollectNews();
        }
        else if (pinID != Presents || GameManager.Instance.CheckBadges(GameManager.BadgeTypes.GiftBox))
        {
            bool room = pinID is >= FirstRoom and <= LastRoom;
            if (room && (isNaviVoiceOnly || IsVoiceWanted)) Speak($"navi_{pinID - FirstRoom + FirstRoomLine:0000}");
            mWaitingForPlayEnd = true;
        }
        ActivateOutputLinks(1);
    }

    protected override void Awake()
    {
        base.Awake();
        mVoice = new MySound.Voice(Guide);
    }

    protected override void Update()
    {
        if (MySound.Voice.IsCueSheetPlaying(Guide))
        {
            mPlayIdleVoiceWait = IdleVoiceWaitTime;
        }
        else if (mWaitingForPlayEnd)
        {
            mWaitingForPlayEnd = false;
            ActivateOutputLinks(2);
        }
        else if (mPlayIdleVoice && IsVoiceWanted && (mPlayIdleVoiceWait -= Clock.UnscaledDelta) < 0)
        {
            Speak(NextLine());
            (mWaitingForPlayEnd, mPlayIdleVoiceWait) = (true, IdleVoiceWaitTime);
        }
    }

    protected override void OnDestroy()
    {
        mVoice?.Cleanup();
        base.OnDestroy();
    }

    private void CollectNews()
    {
        var hub = GameManager.Instance;
        mNotifyCueList.Clear();
        if (hub.CheckBadges(GameManager.BadgeTypes.UnitUnlock)) mNotifyCueList.Add("navi_0002");
        if (hub.CheckBadges(GameManager.BadgeTypes.GoldGacha | GameManager.BadgeTypes.RareGacha)) mNotifyCueList.Add("navi_0003");
        var (stamina, most) = (hub.Player.Stamina, hub.Player.StaminaMax);
        if (stamina >= most) mNotifyCueList.Add("navi_0004");
        if (stamina < most / 4) mNotifyCueList.Add("navi_0005");
    }

    // News come up half of the time, each once.
    private string NextLine()
    {
        int drawn = mRandom.Next();
        if (mNotifyCueList.Count == 0 || drawn % 2 == 0) return "favorite_random";
        int index = drawn % mNotifyCueList.Count;
        string line = mNotifyCueList[index];
        mNotifyCueList.RemoveAt(index);
        return line;
    }

    // He never interrupts himself.
    private void Speak(string line)
    {
        if (!MySound.Voice.IsCueSheetPlaying(Guide)) mVoice?.Play(line);
    }
}
