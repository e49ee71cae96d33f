using State = VIDA.AutoRepeatQuestData.eState;

namespace VIDA;

/// <summary>The quest that repeats itself: how far it is, and how full the box.</summary>
[Pin(PIN_INPUT_REFRESH, "Refresh", PinTypes.Input, 20)]
public class AutoRepeatQuestInfo : Screen
{
    public const int PIN_INPUT_REFRESH = 20;

    public Label? mBoxCountText, mRestTimeText, mCurrentLapText;

    /// <summary>Stands instead of the time for runs that last until then. Often stamina or tries end them before.</summary>
    public Label? mBoxFullOnText;
    public Slider? mGauge;
    public RawImage? mMap;
    public GameObject? mDropItemEmpty, mRunningNavi, mFinishedNavi, mBoxAddButton;

    /// <summary>Says instead that a run that is over brought nothing.</summary>
    public GameObject? mNothingFound;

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
        bool fillsBox = runs && Run is { IsBoxFull: true, StopReason: AutoRepeatQuestData.EndType.BOX_FULL };
        GameUtility.SetGameObjectActive(mBoxFullOnText, fillsBox);
        GameUtility.SetGameObjectActive(mRestTimeText, !fillsBox);
        GameUtility.SetText(mRestTimeText, LocalizedText.Get("sys.AUTO_REPEAT_QUEST_RESTTIME_FORMAT", (int)left.TotalHours, left.Minutes, left.Seconds));
        if (mGauge) mGauge!.Value = Math.Clamp(Run.ElapsedTime / (float)Math.Max(Run.Duration, 1), 0, 1);
    }

    private void Refresh()
    {
        int drops = Run.GetDropItemData().Count;
        GameUtility.SetText(mBoxCountText, Written.Of(drops, Player.AutoRepeatQuestBox.Size));
        GameUtility.SetText(mCurrentLapText, Written.Of(Run.CurrentLap, Run.LapMax));
        GameUtility.SetGameObjectActive(mDropItemEmpty, drops == 0 && Run.State == State.AUTO_REPEAT_NOW);
        GameUtility.SetGameObjectActive(mNothingFound, drops == 0 && Run.State == State.AUTO_REPEAT_END);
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
