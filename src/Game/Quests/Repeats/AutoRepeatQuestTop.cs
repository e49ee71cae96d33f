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

    /// <summary>One for each of the crew. No more are shown.</summary>
    public AutoRepeatQuestUnit.UnitAnimationParam[] mAnimSettings = [];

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
        foreach (var unit in GetUnits()) DownloadUtility.PrepareAutoRepeatQuestUnitAssets(unit);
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
        mIsNeedAutoRefresh = !mIsAutoRepeatQuestFinished && AUTO_REFRESH_TIME > 0;
        SetAutoRefreshTime();
        GameUtility.SetGameObjectActive(mTreasureBoxes, mIsAutoRepeatQuestFinished);
        CreateUnits(mIsAutoRepeatQuestFinished);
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
        ? Math.Min(Math.Max((float)(Run.EndTime - TimeManager.ServerTime).TotalSeconds + 1, 1), AUTO_REFRESH_TIME)
        : AUTO_REFRESH_TIME;

    /// <summary>Whoever goes along in the quest anyhow, and then those whom the player has sent.</summary>
    private static IEnumerable<UnitData> GetUnits() =>
        (Hub.FindQuest(Run.QuestIname)?.units.GetList() ?? []).Select(Player.FindUnitDataByUnitID).OfType<UnitData>().Union(Run.GetUnitDatas());

    private void CreateUnits(bool is_finished)
    {
        foreach (var (unit, setting) in GetUnits().Zip(mAnimSettings))
        {
            var o = new GameObject("Unit");
            o.SetActive(false);
            var figure = o.Add<AutoRepeatQuestUnit>();
            figure.DefaultLayer = GameUtility.LayerCH;
            figure.SetUnitData(setting, is_finished);
            figure.SetupUnit(unit);
            o.SetActive(true);
        }
    }
}

/// <summary>One of the crew on that stage. At rest, everybody does a trick now and then.</summary>
public class AutoRepeatQuestUnit : UnitPreview
{
    private UnitAnimationParam mParam = new();
    private eState mState;
    private float mElapsedTime;

    private enum eState
    {
        None = 0,
        Running = 1,
        Finished = 2,
    }

    protected override string IdleMotion => mState == eState.Running ? TacticsUnitController.ANIM_RUN_FIELD : base.IdleMotion;
    protected override float IdleStart => mState == eState.Running ? mParam.mRunAnimStartTime : 0;

    public void SetUnitData(UnitAnimationParam param, bool is_finished)
    {
        (mParam, mState) = (param, is_finished ? eState.Finished : eState.Running);
        Transform.SetParent(is_finished ? param.mFinishedPos : param.mRunningPos, keepWorld: false);
    }

    protected override void Update()
    {
        base.Update();
        if (mState != eState.Finished || (mElapsedTime += Clock.Delta) < mParam.mIdleTime) return;
        (PlayAction, mElapsedTime) = (true, 0);
    }

    /// <summary>Where somebody runs and rests.</summary>
    [Serializable]
    public class UnitAnimationParam
    {
        public Transform? mRunningPos, mFinishedPos;

        /// <summary>Seconds between two tricks.</summary>
        public float mIdleTime = 5;

        /// <summary>Keeps the crew from running in step.</summary>
        public float mRunAnimStartTime;
    }
}
