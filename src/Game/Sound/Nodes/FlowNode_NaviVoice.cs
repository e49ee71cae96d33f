/*
 * Turns pins into lines of the guide and reports when he has finished. A room's pin speaks at once
 * through Speak, while IdleOn only starts a wait that Update counts down before it speaks a line
 * from NextLine. Both set mWaitingForPlayEnd, and Update activates Spoken in the first frame in
 * which the guide's sheet is silent again. Out is activated directly on each pin, without waiting
 * for the voice.
 */
namespace VIDA;

/// <summary>Lets the guide speak when the player enters a room, or does nothing for a while.</summary>
[NodeType("Sound/NaviVoice", DefaultNodeColor)]
[Pin(IdleOn, "放置ON", PinTypes.Input, 0)]
[Pin(IdleOff, "放置OFF", PinTypes.Input, 1)]
[Pin(Party, "編成画面", PinTypes.Input, 2)]
[Pin(UnitGrowth, "ユニット強化画面", PinTypes.Input, 3)]
[Pin(Summons, "ガチャ画面", PinTypes.Input, 4)]
[Pin(Presents, "プレゼント画面", PinTypes.Input, 5)]
[Pin(Items, "アイテム画面", PinTypes.Input, 6)]
[Pin(Help, "ヘルプ画面", PinTypes.Input, 7)]
[Pin(Options, "設定画面", PinTypes.Input, 8)]
[Pin(Invitation, "招待ページ", PinTypes.Input, 9)]
[Pin(LevelUp, "レベルアップ", PinTypes.Input, 10)]
[Pin(Out, "Out", PinTypes.Output, 11)]
[Pin(Spoken, "再生終了", PinTypes.Output, 12)]
public class FlowNode_NaviVoice : FlowNodePersistent
{
    public const int IdleOn = 101, IdleOff = 102, Out = 1, Spoken = 2;

    // What the guide says of these rooms follows their order.
    public const int Party = 103, UnitGrowth = 104, Summons = 105, Presents = 106, Items = 107, Help = 108, Options = 109, Invitation = 110, LevelUp = 111;
    /// <summary>
    /// Party (103) gives 103 - 103 + 8, so "navi_0008"; LevelUp (111) gives "navi_0016". A room put
    /// between them shifts the lines of those after it.
    /// </summary>
    private const int FirstRoomLine = 8;
    private const string Guide = "uroboros";

    /// <summary>Speaks also when the player switched the guide's voice off.</summary>
    public bool isNaviVoiceOnly;
    public float IdleVoiceWaitTime = 30;

    private readonly List<string> mNotifyCueList = [];
    private readonly Random mRandom = new();
    private MySound.Voice? mVoice;
    private bool mWaitingForPlayEnd, mPlayIdleVoice;
    private float mPlayIdleVoiceWait;

    /// <summary>
    /// Wanted unless the player has stored something other than 1.
    /// </summary>
    private static bool IsVoiceWanted => PlayerPrefsUtility.GetInt("NAVI_VOICE_OPTION", 1) == 1;

    public override void OnActivate(int pinID)
    {
        if (pinID is IdleOn or IdleOff)
        {
            (mPlayIdleVoice, mPlayIdleVoiceWait) = (pinID == IdleOn, IdleVoiceWaitTime);
            // The news are gathered here and not when spoken, so a badge that changes later counts
            // only after the next IdleOn.
            if (pinID == IdleOn) CollectNews();
        }
        else if (pinID != Presents || GameManager.Instance.CheckBadges(GameManager.BadgeTypes.GiftBox))
        {
            bool room = pinID is >= Party and <= LevelUp;
            if (room && (isNaviVoiceOnly || IsVoiceWanted)) Speak($"navi_{pinID - Party + FirstRoomLine:0000}");
            // Set even if nothing was spoken, so that Spoken still comes, at the next Update that
            // finds the guide silent.
            mWaitingForPlayEnd = true;
        }
        ActivateOutputLinks(Out);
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
            // Starts the wait afresh while he speaks, so the idle time counts from the end of his
            // last line.
            mPlayIdleVoiceWait = IdleVoiceWaitTime;
        }
        else if (mWaitingForPlayEnd)
        {
            mWaitingForPlayEnd = false;
            ActivateOutputLinks(Spoken);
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
        // With a maximum of 100, a stamina of 100 or more adds the first line, one below 25 the
        // second, and anything between neither.
        if (stamina >= most) mNotifyCueList.Add("navi_0004");
        if (stamina < most / 4) mNotifyCueList.Add("navi_0005");
    }

    // News come up half of the time, each once.
    private string NextLine()
    {
        int drawn = mRandom.Next();
        // The test for an empty list also keeps the remainder below from dividing by zero. With
        // three news, a draw of 7 is odd and takes index 7 % 3 = 1; a draw of 8 leaves the list
        // alone.
        if (mNotifyCueList.Count == 0 || drawn % 2 == 0) return "favorite_random";
        int index = drawn % mNotifyCueList.Count;
        string line = mNotifyCueList[index];
        mNotifyCueList.RemoveAt(index);
        return line;
    }

    // He never interrupts himself.
    private void Speak(string line)
    {
        // A line that comes while another sounds is dropped, not queued.
        if (!MySound.Voice.IsCueSheetPlaying(Guide)) mVoice?.Play(line);
    }
}
