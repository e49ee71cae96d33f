namespace VIDA;

/// <summary>
/// The crew that repeats a quest. It runs while the world turns beneath it; once it is back it stands among chests.
/// Which of the two shows is settled when the screen opens.
/// </summary>
public class AutoRepeatQuestTop : Component
{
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
    private float mTurned;

    /// <summary>Queues what its crew does here.</summary>
    public static void PrepareAssets()
    {
        foreach (var unit in GameManager.Instance.Player.AutoRepeatQuestProgress.GetUnitDatas()) DownloadUtility.PrepareAutoRepeatQuestUnitAssets(unit);
    }

    protected override void Start()
    {
        var run = GameManager.Instance.Player.AutoRepeatQuestProgress;
        mIsAutoRepeatQuestFinished = run.State == AutoRepeatQuestData.eState.AUTO_REPEAT_END;
        GameUtility.SetGameObjectActive(mTreasureBoxes, mIsAutoRepeatQuestFinished);
        var places = mIsAutoRepeatQuestFinished ? mFinishedPos : mRunningPos;
        foreach (var (unit, place) in run.GetUnitDatas().Zip(places)) Show(unit, place);
    }

    protected override void Update()
    {
        if (mIsAutoRepeatQuestFinished || !mRotateRoot) return;
        mTurned = (mTurned + BG_ROTATE_SPEED * Clock.Delta) % 360;
        mRotateRoot!.LocalRotation = Angles.Euler(0, 0, mTurned);
    }

    private void Show(UnitData unit, Transform place)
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
