/*
 * Shows a repeating quest's remaining time, laps and box, and decides when the server is asked
 * again. Start binds the quest and calls Refresh, which writes what changes only with an answer
 * and sets the countdown. Update redraws the time and gauge, then fires the output pin when the
 * countdown runs out. The input pin leads back to Refresh, which starts the next round. The button
 * at the end reads the same run but keeps no state.
 */
using State = VIDA.AutoRepeatQuestData.eState;

namespace VIDA;

/// <summary>The quest that repeats itself: how far it is, and how full the box.</summary>
[Pin(PIN_INPUT_REFRESH, "Refresh", PinTypes.Input, 20)]
[Pin(PIN_OUTPUT_AUTO_REFRESH, "Time to ask again", PinTypes.Output, 120)]
public class AutoRepeatQuestInfo : Screen
{
    public const int PIN_INPUT_REFRESH = 20, PIN_OUTPUT_AUTO_REFRESH = 120;

    /// <summary>Seconds between two questions to the server.</summary>
    public float AUTO_REFRESH_TIME = 20;
    public Label? mBoxCountText, mRestTimeText, mCurrentLapText;

    /// <summary>Stands instead of the time for runs that last until then.</summary>
    public Label? mBoxFullOnText;
    public Slider? mGauge;
    public RawImage? mMap;
    public GameObject? mDropItemEmpty, mRunningNavi, mFinishedNavi, mBoxAddButton;

    /// <summary>
    /// At this value the countdown is as good as stopped, since taking a frame's time from it
    /// changes nothing. Refresh gives it a real length.
    /// </summary>
    private float mRestAutoRefreshTime = float.MaxValue;

    private static AutoRepeatQuestData Run => Player.AutoRepeatQuestProgress;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_REFRESH) Refresh();
    }

    protected override void Start()
    {
        var quest = GameManager.Instance.FindQuest(Run.QuestIname);
        DataSource.Bind(GameObject, quest);
        if (mMap) mMap!.Texture = ChapterCard.PictureOf(quest);
        Refresh();
    }

    protected override void Update()
    {
        if (!Run.IsExistRecord) return;
        bool runs = Run.State == State.AUTO_REPEAT_NOW;
        // A run that is over shows zero instead of a negative time.
        var left = runs ? Run.EndTimeEx - TimeManager.ServerTime : TimeSpan.Zero;
        GameUtility.SetGameObjectActive(mRunningNavi, runs);
        GameUtility.SetGameObjectActive(mFinishedNavi, !runs);
        GameUtility.SetGameObjectActive(mBoxFullOnText, Run.IsBoxFull);
        GameUtility.SetGameObjectActive(mRestTimeText, !Run.IsBoxFull);
        // Whole hours go past a day: 26 hours and 5 minutes give 26, where Hours would give 2.
        GameUtility.SetText(mRestTimeText, LocalizedText.Get("sys.AUTO_REPEAT_QUEST_RESTTIME_FORMAT", (int)left.TotalHours, left.Minutes, left.Seconds));
        // A duration of zero counts as 1, so nothing is divided by zero, and the cast keeps the
        // fraction.
        if (mGauge) mGauge!.Value = Math.Clamp(Run.ElapsedTime / (float)Math.Max(Run.Duration, 1), 0, 1);
        if ((mRestAutoRefreshTime -= Clock.UnscaledDelta) > 0) return;
        mRestAutoRefreshTime = float.MaxValue; // until the answer is here
        Fire(PIN_OUTPUT_AUTO_REFRESH);
    }

    /// <summary>
    /// With 7.5 seconds left the next question comes in 8.5, with 300 left after AUTO_REFRESH_TIME,
    /// and past the end after 1. On the last lap the countdown is left as it is.
    /// </summary>
    private void Refresh()
    {
        int drops = Run.GetDropItemData().Count;
        GameUtility.SetText(mBoxCountText, Written.Of(drops, Player.AutoRepeatQuestBox.Size));
        GameUtility.SetText(mCurrentLapText, LocalizedText.Get("sys.SKIP_RUN_OF", Run.CurrentLap, Run.LapMax));
        GameUtility.SetGameObjectActive(mDropItemEmpty, drops == 0);
        GameUtility.SetGameObjectActive(mBoxAddButton, !Player.IsAutoRepeatQuestBoxSizeLimit());
        GameParameter.UpdateAll(GameObject);

        // The last question comes a second after the end.
        if (Run.CurrentLap < Run.LapMax) mRestAutoRefreshTime = Math.Clamp((float)(Run.EndTime - TimeManager.ServerTime).TotalSeconds + 1, 1, AUTO_REFRESH_TIME);
    }
}

/// <summary>Shows while a quest repeats itself, with a badge once it is done.</summary>
public class AutoRepeatQuestProgressButton : Component
{
    public GameObject? mButtonObj, mBadgeObj;

    protected override void Update()
    {
        // Any state but IDLE shows the button, so it stays for a finished run until that is reset.
        var state = GameManager.Instance.Player.AutoRepeatQuestProgress.State;
        GameUtility.SetGameObjectActive(mButtonObj, state != State.IDLE);
        GameUtility.SetGameObjectActive(mBadgeObj, state == State.AUTO_REPEAT_END);
    }
}
