/*
 * Plays the shopkeeper's lines on request from the flow graph and keeps them from talking over
 * each other. SetHouse stores the current house for all nodes; a node makes its voice at its first
 * playing pin and stays with the house set at that time, so SetHouse has to come first. Play
 * speaks at once if the house is quiet; otherwise it stops the running line and leaves the new one
 * in a shared slot, from which Update takes it once there is silence. Hush and Unhush change a
 * shared count that makes Play refuse while it is above zero.
 */
using System.Globalization;

namespace VIDA;

/// <summary>The keeper's voice. All nodes share whose house it is, the line that waits for its turn, and the wishes for silence.</summary>
[NodeType("Sound/ShopVoice2", DefaultNodeColor)]
[Pin(SetHouse, "店タイプ設定", PinTypes.Input, 100)]
[Pin(CompareHouse, "現在の店と一致？", PinTypes.Input, 200)]
[Pin(AskSpeaking, "再生中？", PinTypes.Input, 500)]
[Pin(Greeting, "入店ボイス再生", PinTypes.Input, 1000)]
[Pin(Farewell, "退出ボイス再生", PinTypes.Input, 1001)]
[Pin(TimeOfDay, "時報ボイス再生", PinTypes.Input, 1002)]
[Pin(Occasion, "イベントボイス再生", PinTypes.Input, 1003)]
[Pin(Cue, "キュー再生", PinTypes.Input, 2000)]
[Pin(Silence, "再生終了してから指定時間たつまで待つ", PinTypes.Input, 2001)]
[Pin(Hush, "一時再生禁止", PinTypes.Input, 2002)]
[Pin(Unhush, "一時再生禁止解除", PinTypes.Input, 2003)]
[Pin(Stop, "停止", PinTypes.Input, 2004)]
[Pin(Out, "Out", PinTypes.Output, 1)]
[Pin(Played, "Played", PinTypes.Output, 2)]
[Pin(NotPlayed, "NotPlayed", PinTypes.Output, 3)]
[Pin(Yes, "Yes", PinTypes.Output, 4)]
[Pin(No, "No", PinTypes.Output, 5)]
public class FlowNode_ShopVoice2 : FlowNodePersistent
{
    public const int SetHouse = 100, CompareHouse = 200, AskSpeaking = 500, Greeting = 1000, Farewell = 1001, TimeOfDay = 1002, Occasion = 1003;
    public const int Cue = 2000, Silence = 2001, Hush = 2002, Unhush = 2003, Stop = 2004;
    public const int Out = 1, Played = 2, NotPlayed = 3, Yes = 4, No = 5;

    // One for every four hours.
    private static readonly string[] TimeCues = ["time_0024", "time_0019", "time_0020", "time_0021", "time_0022", "time_0023"];
    /// <summary>
    /// One slot per house, filled at the first question about it and then kept. The file name given
    /// with that first question is therefore the one that counts.
    /// </summary>
    private static readonly DateEvent[]?[] sDateEvent = new DateEvent[]?[(int)EType.Num];

    private static EType sType = EType.none;
    /// <summary>
    /// A count of the nodes that want silence, not a flag, so that one node's Unhush can't lift
    /// another's Hush.
    /// </summary>
    private static int sDisableIdleVoice;
    /// <summary>
    /// There is room for one line only: a newer one replaces the one that waits.
    /// </summary>
    private static string? sDelayCueID;
    private static bool sDelayCueIDDirect;

    public EType Type;
    public string CueID = "";
    public bool DirectCueID, ExitCueID;
    public float WaitSecAfterPlayEnd, StopSec = 0.3f;
    public string DateEventFileName = "Data/ShopVoiceEvent";

    private MySound.Voice? mVoice;
    /// <summary>
    /// The house mVoice was made for. It falls behind sType when SetHouse chooses another, and Play
    /// then refuses.
    /// </summary>
    private EType mType;
    private float mWaitSecAfterPlayEnd;
    private bool mWaitingForPlayEnd, mDisableIdleVoice;

    /// <summary>The houses, named as their keepers' voices are.</summary>
    public enum EType
    {
        /// <summary>
        /// The names of the houses serve as cue sheet names through ToString, so renaming one
        /// changes which sheet is played. Num gives the size of sDateEvent.
        /// </summary>
        none = -1,
        shop = 0,
        sakaba = 1,
        yadoya = 2,
        Num = 3,
    }

    /// <summary>
    /// Asks by cue sheet, and so also notices lines started by other nodes of the same house.
    /// </summary>
    private static bool IsSpeaking => MySound.Voice.IsCueSheetPlaying(sType.ToString());

    /// <summary>
    /// Both ends of a period belong to it, and where periods overlap the earlier row of the file
    /// wins. Null, for no match or no real house, makes Play refuse.
    /// </summary>
    public static string? GetEventCueID(EType type, DateTime now, string fileName) => type is <= EType.none or >= EType.Num ? null
        : Array.Find(sDateEvent[(int)type] ??= ReadEvents(fileName), occasion => occasion.startDate <= now && now <= occasion.endDate)?.cueID;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            // A line still waiting was meant for the former house, so it is dropped.
            case SetHouse:
                (sType, sDelayCueID) = (Type, null);
                ActivateOutputLinks(Out);
                break;
            case CompareHouse: ActivateOutputLinks(Type == sType ? Yes : No); break;
            case AskSpeaking: ActivateOutputLinks(IsSpeaking ? Yes : No); break;
            // Out does not fire here but in Update, when the silence has lasted long enough.
            case Silence: (mWaitingForPlayEnd, mWaitSecAfterPlayEnd) = (true, WaitSecAfterPlayEnd); break;
            case Hush or Unhush:
                DisableIdleVoice(pinID == Hush);
                ActivateOutputLinks(Out);
                break;
            case Stop: MySound.Voice.StopAll(sType.ToString(), StopSec, false); break;
            default:
                // Must come before CueOf, which picks the cue by mType.
                if (mVoice == null) (mType, mVoice) = (sType, new MySound.Voice(sType.ToString()));
                ActivateOutputLinks(Play(CueOf(pinID), pinID == Cue && DirectCueID, StopSec, ExitCueID || pinID == Farewell) ? Played : NotPlayed);
                ActivateOutputLinks(Out);
                break;
        }
    }

    public void DisableIdleVoice(bool silent)
    {
        // Counts only a change of this node's own wish. If two nodes hush, one of them twice, the
        // count is 2, and after one unhushes it is 1 and still silent.
        if (silent != mDisableIdleVoice) sDisableIdleVoice += silent ? 1 : -1;
        mDisableIdleVoice = silent;
    }

    /// <summary>A line waits until the last one has faded. A farewell can't wait for a node that is about to go, and is only delayed.</summary>
    public bool Play(string? cueID, bool direct, float stopSec, bool farewell)
    {
        if (mVoice == null || mType != sType || string.IsNullOrEmpty(cueID) || sDisableIdleVoice > 0) return false;
        // Asked before StopAll, because both decisions below depend on whether a line was running
        // until now.
        bool interrupts = IsSpeaking;
        if (interrupts) MySound.Voice.StopAll(sType.ToString(), stopSec, true);
        // Returns true for a waiting line too, so Played means accepted and not yet heard.
        if (interrupts && !farewell) (sDelayCueID, sDelayCueIDDirect) = (cueID, direct);
        else Speak(cueID, direct, interrupts ? stopSec : 0);
        return true;
    }

    protected override void Update()
    {
        // Speech sets the countdown back to its full length. With 2 seconds to wait, a line that
        // starts after 1.5 seconds of silence makes it 2 again.
        if (mWaitingForPlayEnd && IsSpeaking) mWaitSecAfterPlayEnd = WaitSecAfterPlayEnd;
        else if (mWaitingForPlayEnd && (mWaitSecAfterPlayEnd -= TimeManager.UnscaledDeltaTime) <= 0)
        {
            mWaitingForPlayEnd = false;
            ActivateOutputLinks(Out);
        }
        // The first node with a voice to update after the silence speaks the line. Speak empties
        // the slot, so the next node finds nothing.
        if (mVoice != null && sDelayCueID != null && !IsSpeaking) Speak(sDelayCueID, sDelayCueIDDirect, 0);
    }

    protected override void OnDestroy()
    {
        // Takes back this node's wish; otherwise the shared count would stay raised and silence
        // the remaining nodes.
        DisableIdleVoice(false);
        mVoice?.Cleanup(); // a farewell is still heard
        base.OnDestroy();
    }

    /// <summary>
    /// Rows hold start, end and cue, parted by tabs; further columns are ignored. Lines starting
    /// with a semicolon, short rows and unreadable dates are skipped, and a missing file gives an
    /// empty list. The fixed culture keeps dates from being read by the device's settings.
    /// </summary>
    private static DateEvent[] ReadEvents(string fileName)
    {
        string? text = GameUtility.Config_UseAssetBundles ? AssetManager.LoadTextData(fileName) : Resources.Load<TextAsset>(fileName)?.Text;
        var culture = CultureInfo.GetCultureInfo("en-US");
        List<DateEvent> events = [];
        foreach (string line in (text ?? "").Split('\n', '\r').Where(static line => !line.StartsWith(';')))
        {
            if (line.Split('\t') is [var from, var to, var cue, ..] && DateTime.TryParse(from, culture, out var start) && DateTime.TryParse(to, culture, out var end))
                events.Add(new(start, end, cue));
        }
        return [.. events];
    }

    /// <summary>
    /// Hours 0 to 23 divided by 4 give indexes 0 to 5: 13 o'clock gives 3, "time_0021". A pin
    /// without a cue gives null, which ends in NotPlayed.
    /// </summary>
    private string? CueOf(int pinID) => pinID switch
    {
        Greeting => mType == EType.shop ? "action_0013" : "action_0007",
        Farewell => mType == EType.shop ? "action_0014" : "action_0008",
        TimeOfDay => TimeCues[TimeManager.ServerTime.Hour / 4],
        Occasion => GetEventCueID(mType, TimeManager.ServerTime, DateEventFileName),
        Cue => CueID,
        _ => null,
    };

    /// <summary>
    /// Needs mVoice to exist. It empties the slot whichever line it speaks, so a farewell also
    /// discards a line that was waiting.
    /// </summary>
    private void Speak(string cueID, bool direct, float delay)
    {
        if (direct) mVoice!.PlayDirect(cueID, delay);
        else mVoice!.Play(cueID, delay);
        sDelayCueID = null;
    }

    private sealed record DateEvent(DateTime startDate, DateTime endDate, string cueID);
}
