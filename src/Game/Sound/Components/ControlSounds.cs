/*
 * Plays sounds for what happens on the screen: a list scrolling, a slider moving, cues called by
 * name and a cue repeated on a timer. The scroll and slider parts hook their handlers up in Start,
 * and Update counts down a wait in unscaled time during which further events are ignored.
 * SoundTrigger and PlaySERepeat hold sound objects and clean them up in OnDestroy. PlaySERepeat
 * plays nothing until Setup has given it a count.
 */
namespace VIDA;

/// <summary>Ticks while a list scrolls, whenever another cell arrives where the first one was.</summary>
public partial class ScrollRectSound : Component
{
    private const float Pause = 0.1f;

    public string cueID = "0008";

    /// <summary>
    /// Taken at a new start: mPos is where the first active cell stood, mPosDif how far the active
    /// cells spread.
    /// </summary>
    private Vector2 mPos, mPosDif;
    /// <summary>
    /// Index of the cell nearest to mPos, found separately for each axis.
    /// </summary>
    private IntVector2 mPosID;
    private float mWait;
    private bool mInitPos;

    public void Play() => MySound.Instance.PlaySEOneShot(cueID);

    /// <summary>Takes the next position for a new start instead of a step.</summary>
    public void Reset()
    {
        mWait = 0;
        mInitPos = false;
        mPos = default;
        mPosDif = default;
        mPosID = default;
    }

    /// <summary>For the view's own event.</summary>
    public void OnValueChanged()
    {
        if (mWait > 0 || this.Get<ScrollView>() is not { } view || view.Content.OrNull() is not { } content) return;
        // Begins before the cells are looked at, so the pause limits the work as well as the
        // sound, even when nothing ticks.
        mWait = Pause;
        List<Vector2> cells = [];
        for (int i = 0; i < content.ChildCount; i++)
            if (content.Child(i) is { GameObject.Active: true } cell) cells.Add(new(cell.Position.X, cell.Position.Y));
        if (cells.Count == 0) return;
        // Scrolling moves the cells together and leaves their spread alone. A change of 1 or more
        // on either axis thus means that the list itself changed, and the start is taken anew
        // without a sound.
        var extent = cells.Aggregate(Vector2.Max) - cells.Aggregate(Vector2.Min);
        var change = Vector2.Abs(extent - mPosDif);
        if (!mInitPos || change.X >= 1 || change.Y >= 1)
        {
            (mPosDif, mPos, mInitPos) = (extent, cells[0], true);
            return;
        }
        // Cells at x 0, 100 and 200 that scroll by -90 stand at -90, 10 and 110. Index 1 is then
        // nearest to a start at 0, with a distance of 10.
        var nearest = new IntVector2(Nearest(0), Nearest(1));
        // An old index of 0, as after Reset, makes no sound: 0 to 1 is silent, 1 to 2 ticks. Only
        // axes that the view scrolls count.
        if ((nearest.x != mPosID.x && mPosID.x >= 1 && view.Horizontal) || (nearest.y != mPosID.y && mPosID.y >= 1 && view.Vertical)) Play();
        mPosID = nearest;

        int Nearest(int axis) => Enumerable.Range(0, cells.Count).MinBy(i => Math.Abs(cells[i][axis] - mPos[axis]));
    }

    protected override void Start()
    {
        if (this.Get<ScrollView>() is { } view) view.Moved.Add(_ => OnValueChanged());
    }

    protected override void Update() => mWait = Math.Max(0, mWait - Clock.UnscaledDelta);
}

/// <summary>Ticks while a slider moves.</summary>
public class SliderSound : Component
{
    public string cueID = "0031";
    public float WaitSec = 0.1f;

    private Slider? mSlider;
    private float mWait, mPrevValue;

    public void Play() => MySound.Instance.PlaySEOneShot(cueID);

    public void OnValueChanged()
    {
        if (!mSlider || mWait > 0) return;
        mWait = WaitSec;
        // Compares with the value last handled, not with those that came during the wait. The
        // first comparison is with 0.
        if (mSlider!.Value != mPrevValue) Play();
        mPrevValue = mSlider.Value;
    }

    protected override void Start()
    {
        mSlider = this.Get<Slider>();
        if (mSlider) mSlider!.Changed.Add(_ => OnValueChanged());
        else DebugUtility.LogError("SliderSound:Start() -> スライダーオブジェクトが存在しません。");
    }

    protected override void Update() => mWait = Math.Max(0, mWait - Clock.UnscaledDelta);
}

/// <summary>Lets motions speak and sound.</summary>
public class SoundTrigger : Component
{
    public string[] VoiceNames = [];

    private readonly Dictionary<string, MySound.Voice> mVoices = [];

    /// <summary>A line as "table.line".</summary>
    public void PlayVoice(string cueID)
    {
        // Splits at the first dot only, so "a.b.c" is line "b.c" of table "a". Without a dot, with
        // an empty line or with a table not in VoiceNames, nothing plays.
        if (cueID.Split('.', 2) is [var sheet, { Length: > 0 } line] && mVoices.TryGetValue(sheet, out var voice)) voice.Play(line);
    }

    public void PlaySE(string cueID) => MySound.Instance.PlaySEOneShot(cueID);
    public void PlayJingle(string cueID) => MySound.Instance.PlayJingle(cueID);

    protected override void Start()
    {
        foreach (string name in VoiceNames)
            if (name.Length > 0) mVoices.TryAdd(name, new MySound.Voice(name, null, null));
    }

    protected override void OnDestroy()
    {
        foreach (var voice in mVoices.Values)
        {
            voice.StopAll(1f);
            voice.Cleanup();
        }
    }
}

/// <summary>Plays a sound several times and removes itself.</summary>
public class PlaySERepeat : Component
{
    private string mCueID = "";
    private float RepeatWait, mRepeatWait, mStopSec, mFadeOutSec, mCustomDelaySec;
    private int mPlayCount;
    private bool mStop, mUseCustomPlay;
    private MySound.CueSheetHandle.ELoopFlag mCustomLoopFlag;
    private MySound.CueSheetHandle? mHandle;
    private MySound.PlayHandle? mPlayHandle;

    public void Setup(string sheetName, string cueID, MySound.EType type, int repeatCount, float repeatWait, float stopSec, float fadeOutSec,
        bool useCustom, MySound.CueSheetHandle.ELoopFlag customLoopFlag, float customDelaySec)
    {
        mCueID = cueID;
        // Counts plays and not repeats: a repeatCount of 2 gives three. The first comes in the
        // next Update, as the wait starts at 0.
        mPlayCount = repeatCount + 1;
        RepeatWait = repeatWait;
        mStopSec = stopSec;
        // A time above 0 becomes the only end of the object, even after the last play; otherwise
        // it goes with the last play.
        mStop = stopSec > 0;
        mFadeOutSec = fadeOutSec;
        (mUseCustomPlay, mCustomLoopFlag, mCustomDelaySec) = (useCustom, customLoopFlag, customDelaySec);
        mHandle = MySound.CueSheetHandle.Create(sheetName, type);
        mHandle?.CreateDefaultOneShotSource();
    }

    protected override void Update()
    {
        if (mStop && (mStopSec -= Clock.UnscaledDelta) <= 0)
        {
            Objects.Destroy(GameObject);
            return;
        }
        if (mPlayCount < 1 || (mRepeatWait -= Clock.UnscaledDelta) > 0) return;
        if (mUseCustomPlay)
        {
            // Ends the play before, so that custom plays do not overlap.
            mPlayHandle?.Stop(0);
            mPlayHandle = mHandle?.Play(mCueID, mCustomLoopFlag, true, mCustomDelaySec);
        }
        else
        {
            mHandle?.PlayDefaultOneShot(mCueID, false, 0);
        }
        mRepeatWait = RepeatWait;
        if (--mPlayCount == 0 && !mStop) Objects.Destroy(GameObject);
    }

    protected override void OnDestroy()
    {
        mPlayHandle?.Stop(mFadeOutSec);
        if (mStop || mPlayCount > 0) mHandle?.StopDefaultAll(mFadeOutSec); // otherwise the last play may still end
        // Comes last, since the stop above still uses the handle.
        mHandle?.Cleanup();
    }
}
