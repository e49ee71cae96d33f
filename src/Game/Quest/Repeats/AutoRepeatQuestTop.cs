namespace VIDA;

/// <summary>
/// The crew that repeats a quest. It runs while the world turns beneath it; once it is back it stands among chests.
/// Which of the two shows is settled when the screen opens. Meanwhile it says when to ask the server how far they are.
/// </summary>
[Pin(PIN_INPUT_AUTO_REFRESH_PAUSE_ON, "Ask no more", PinTypes.Input, 10)]
[Pin(PIN_INPUT_AUTO_REFRESH_PAUSE_OFF, "Go on asking", PinTypes.Input, 11)]
[Pin(PIN_OUTPUT_AUTO_REFRESH, "Time to ask again", PinTypes.Output, 120)]
public class AutoRepeatQuestTop : Screen
{
    public const int PIN_INPUT_AUTO_REFRESH_PAUSE_ON = 10, PIN_INPUT_AUTO_REFRESH_PAUSE_OFF = 11, PIN_OUTPUT_AUTO_REFRESH = 120;

    /// <summary>Seconds between two questions to the server.</summary>
    public float AUTO_REFRESH_TIME = 20;
    public PreviewStage? Stage;

    /// <summary>The world beneath the crew.</summary>
    public Transform? mRotateRoot;

    /// <summary>What the crew brought.</summary>
    public GameObject? mTreasureBoxes;

    /// <summary>Where each stands while it runs, and afterwards. No more are shown.</summary>
    public Transform[] mRunningPos = [], mFinishedPos = [];

    /// <summary>Degrees a second.</summary>
    public float BG_ROTATE_SPEED = 24;

    private bool mIsAutoRepeatQuestFinished;
    private bool mIsNeedAutoRefresh, mIsPauseAutoRefresh;
    private float mRestAutoRefreshTime;
    private float mTurned;

    private static AutoRepeatQuestData Run => Player.AutoRepeatQuestProgress;
    private bool IsEnableAutoRefresh => mIsNeedAutoRefresh && !mIsPauseAutoRefresh;

    /// <summary>Queues what its crew does here.</summary>
    public static void PrepareAssets()
    {
        foreach (var unit in Run.GetUnitDatas()) DownloadUtility.PrepareAutoRepeatQuestUnitAssets(unit);
    }

    public override void Activated(int pinID) => SetAutoRefreshPause(pinID == PIN_INPUT_AUTO_REFRESH_PAUSE_ON);

    /// <summary>Nothing is asked while another window has the word.</summary>
    public void SetAutoRefreshPause(bool is_pause)
    {
        mIsPauseAutoRefresh = is_pause;
        SetAutoRefreshTime();
    }

    protected override void Start()
    {
        mIsAutoRepeatQuestFinished = Run.State == AutoRepeatQuestData.eState.AUTO_REPEAT_END;
        mIsNeedAutoRefresh = !mIsAutoRepeatQuestFinished;
        SetAutoRefreshTime();
        GameUtility.SetGameObjectActive(mTreasureBoxes, mIsAutoRepeatQuestFinished);
        CreateUnits(mIsAutoRepeatQuestFinished ? mFinishedPos : mRunningPos);
    }

    protected override void Update()
    {
        AutoRefresh();
        if (mIsAutoRepeatQuestFinished || !mRotateRoot) return;
        mTurned = (mTurned + BG_ROTATE_SPEED * Clock.Delta) % 360;
        mRotateRoot!.LocalRotation = Angles.Euler(0, 0, mTurned);
    }

    private void AutoRefresh()
    {
        if (!IsEnableAutoRefresh || (mRestAutoRefreshTime -= Clock.UnscaledDelta) > 0) return;
        mIsNeedAutoRefresh = Run.State == AutoRepeatQuestData.eState.AUTO_REPEAT_NOW;
        SetAutoRefreshTime();
        Fire(PIN_OUTPUT_AUTO_REFRESH);
    }

    // The last question comes a second after the end.
    private void SetAutoRefreshTime() => mRestAutoRefreshTime = Run.State == AutoRepeatQuestData.eState.AUTO_REPEAT_NOW
        ? Math.Clamp((float)(Run.EndTime - TimeManager.ServerTime).TotalSeconds + 1, 1, AUTO_REFRESH_TIME)
        : AUTO_REFRESH_TIME;

    private void CreateUnits(Transform[] places)
    {
        foreach (var (unit, place) in Run.GetUnitDatas().Zip(places))
        {
            var o = new GameObject("Unit");
            o.SetActive(false);
            var figure = o.Add<AutoRepeatQuestUnit>();
            (figure.DefaultLayer, figure.IsRunning) = (GameUtility.LayerCH, !mIsAutoRepeatQuestFinished);
            figure.SetupUnit(unit);
            o.Transform.SetParent(place, keepWorld: false);
            o.SetActive(true);
        }
    }
}

/// <summary>One of the crew on that stage. At rest, everybody does a trick now and then.</summary>
public class AutoRepeatQuestUnit : UnitPreview
{
    private const float IdleTime = 5;

    [NonSerialized] public bool IsRunning;

    private float mElapsedTime;

    protected override string IdleMotion => IsRunning ? TacticsUnitController.ANIM_RUN_FIELD : base.IdleMotion;

    protected override void Update()
    {
        base.Update();
        if (IsRunning || (mElapsedTime += Clock.Delta) < IdleTime + Transform.Parent!.SiblingIndex) return;
        (PlayAction, mElapsedTime) = (true, 0);
    }
}
