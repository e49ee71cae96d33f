using State = VIDA.AutoRepeatQuestData.eState;

namespace VIDA;

/// <summary>The quest that repeats itself: how far it is, and how full the box.</summary>
[Pin(PIN_INPUT_REFRESH, "Refresh", PinTypes.Input, 20)]
public class AutoRepeatQuestInfo : Screen
{
    public const int PIN_INPUT_REFRESH = 20;

    public Label? mBoxCountText, mRestTimeText, mCurrentLapText;

    /// <summary>Stands instead of the time for runs that last until then.</summary>
    public Label? mBoxFullOnText;
    public Slider? mGauge;
    public RawImage? mMap;
    public GameObject? mDropItemEmpty, mRunningNavi, mFinishedNavi, mBoxAddButton;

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
        var left = runs ? Run.EndTimeEx - TimeManager.ServerTime : TimeSpan.Zero;
        GameUtility.SetGameObjectActive(mRunningNavi, runs);
        GameUtility.SetGameObjectActive(mFinishedNavi, !runs);
        GameUtility.SetGameObjectActive(mBoxFullOnText, Run.IsBoxFull);
        GameUtility.SetGameObjectActive(mRestTimeText, !Run.IsBoxFull);
        GameUtility.SetText(mRestTimeText, LocalizedText.Get("sys.AUTO_REPEAT_QUEST_RESTTIME_FORMAT", (int)left.TotalHours, left.Minutes, left.Seconds));
        if (mGauge) mGauge!.Value = Math.Clamp(Run.ElapsedTime / (float)Math.Max(Run.Duration, 1), 0, 1);
    }

    private void Refresh()
    {
        int drops = Run.GetDropItemData().Count;
        GameUtility.SetText(mBoxCountText, Written.Of(drops, Player.AutoRepeatQuestBox.Size));
        GameUtility.SetText(mCurrentLapText, LocalizedText.Get("sys.SKIP_RUN_OF", Run.CurrentLap, Run.LapMax));
        GameUtility.SetGameObjectActive(mDropItemEmpty, drops == 0);
        GameUtility.SetGameObjectActive(mBoxAddButton, !Player.IsAutoRepeatQuestBoxSizeLimit());
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>Shows while a quest repeats itself, with a badge once it is done.</summary>
public class AutoRepeatQuestProgressButton : Component
{
    public GameObject? mButtonObj, mBadgeObj;

    protected override void Update()
    {
        var state = GameManager.Instance.Player.AutoRepeatQuestProgress.State;
        GameUtility.SetGameObjectActive(mButtonObj, state != State.IDLE);
        GameUtility.SetGameObjectActive(mBadgeObj, state == State.AUTO_REPEAT_END);
    }
}
