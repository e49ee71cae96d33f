namespace VIDA;

/// <summary>
/// The scene that shows a battle, and leads it. <see cref="BattleCore"/> works out what happens; the states of this scene take
/// the player's orders and play back the battle's log with one figure for each unit.
/// </summary>
public partial class SceneBattle : Scene
{
    public const string QUEST_TEXTTABLE = "quest";
    public const string DefaultExitPoint = "Home";
    public const int VALID_ENEMY_UNIT_MAX = 13;

    /// <summary>The scene on the screen; none while nobody fights, or nobody watches.</summary>
    public static SceneBattle? Instance;

    private BattleCore? mBattle;
    private StateMachine<SceneBattle>? mState;
    private bool mStartCalled;
    private bool mStartQuestCalled;
    private bool mQuestStart;
    private QuestParam? mCurrentQuest;
    internal int mUnitStartCount;
    internal int mUnitStartCountTotal;

    /// <summary>One figure for each unit that shows.</summary>
    internal readonly List<TacticsUnitController> mTacticsUnits = new(20);
    internal TacticsSceneSettings? mTacticsSceneRoot;

    /// <summary>Where skills show from nearby: the place in use, the one for all skills without an own one, and those with a name.</summary>
    internal BattleSceneSettings? mBattleSceneRoot;
    internal BattleSceneSettings? mDefaultBattleScene;
    internal readonly List<BattleSceneSettings> mBattleScenes = [];

    /// <summary>The map again, as it lies around all those places.</summary>
    private GameObject? mCloseUpGround;
    internal FlowNode_BattleUI? mBattleUI;
    internal FlowNode_BattleUI_MultiPlay? mBattleUI_MultiPlay;
    internal GameObject? mNavigation;
    internal FlowNode_TutorialTrigger[]? mTutorialTriggers;
    internal SkillTargetWindow? mSkillTargetWindow;
    internal GameObject? GoResultBg;
    internal bool mDownloadTutorialAssets;

    /// <summary>Music that a story put in place of the map's.</summary>
    internal string? EventPlayBgmID;

    /// <summary>Lets one turn go uncounted.</summary>
    [NonSerialized] public bool IsNoCountUpUnitStartCount;

    public BattleCore? Battle
    {
        get => mBattle;
        internal set
        {
            if (mBattle is not null) mBattle.Audience = new();
            mBattle = value;
            if (value is not null) value.Audience = Attend();
        }
    }

    public QuestParam? CurrentQuest => mCurrentQuest;
    public bool QuestStart { get => mQuestStart; set => mQuestStart = value; }
    public int UnitStartCount => mUnitStartCount;
    public int UnitStartCountTotal => mUnitStartCountTotal;
    public GameObject? CurrentScene => mTacticsSceneRoot.OrNull()?.GameObject;
    public FlowNode_BattleUI? BattleUI => mBattleUI.OrNull();
    public bool IsUnitLoading => mTacticsUnits.Exists(static unit => unit.IsLoading);

    /// <summary>What the states may rely on: they only run while there is a battle.</summary>
    private BattleCore Core => mBattle!;

    public TacticsUnitController? FindUnitController(Unit? unit) => mTacticsUnits.Find(figure => figure.Unit == unit);

    /// <summary>Whoever stands on a thing's cell counts rather than the thing.</summary>
    public TacticsUnitController? FindClosestUnitController(Vector3 position, float maxDistance)
    {
        TacticsUnitController? best = null;
        foreach (var figure in mTacticsUnits)
        {
            if (!figure) continue;
            if (best is not null && figure.Unit is { IsGimmick: false } && CalcCoord(figure.CenterPosition) == CalcCoord(best.CenterPosition))
            {
                best = figure;
                continue;
            }
            float distance = GameUtility.CalcDistance2D(figure.Transform.Position, position);
            if (distance < maxDistance) (best, maxDistance) = (figure, distance);
        }
        return best;
    }

    protected override void Start()
    {
        GameManager.Instance.Player.ClearItemFlags(ItemData.ItemFlags.NewItem | ItemData.ItemFlags.NewSkin);
        LocalizedText.LoadTable(QUEST_TEXTTABLE);
        FadeController.Instance.ResetSceneFade(0);
        InitCamera();
        Battle = new BattleCore();
        mState = new StateMachine<SceneBattle>(this);
        SimpleEvent.Clear();
        SimpleEvent.Add(TreasureEvent.GROUP, new TreasureEvent());
        if (!mStartQuestCalled) GotoState<State_ReqBtlComReq>();
        mStartCalled = true;
    }

    private BattleAudience Attend() => new()
    {
        SeenAt = unit => FindUnitController(unit).OrNull() is { } figure ? CalcCoord(figure.CenterPosition) : null,
        Caught = (unit, condition) => FindUnitController(unit)?.LockUpdateBadStatus(condition, false),
        TookForm = ChangeMultiPlayerUnit,
        FormEnded = unit =>
        {
            if (FindUnitController(unit) is { } figure) figure.EnableProhibitedUpdateBadStatus(true);
            IsNoCountUpUnitStartCount = true;
        },
        Struck = (unit, hp) => SendBattleDamage((uint)unit.UnitData.UniqueID, hp),
        TrapsChanged = TrickData.UpdateMarker,
        WeatherCleared = () => ForceStopWeatherEffect(true),
    };

    protected override void OnEnable()
    {
        if (!Instance) Instance = this;
    }

    protected override void OnDisable()
    {
        if (Instance == this) Instance = null;
    }

    protected override void Update()
    {
        UpdateMultiPlayer();
        UpdateAudiencePlayer();

        // Whoever comes back into a battle with others waits until he knows where they are.
        if (mBattle?.ResumeState != BattleCore.RESUME_STATE.WAIT) mState?.Update();
        if (Application.IsDebugBuild) NoticeStandstill();
        UpdateCameraControl();
        if (mCurrentQuest is not null && mCurrentQuest.type != QuestTypes.Tutorial) GlobalVars.IsTutorialEnd = true;
    }

    protected override void OnDestroy()
    {
        GameUtility.DestroyGameObject(GoResultBg);
        LocalizedText.UnloadTable(QUEST_TEXTTABLE);
        GameUtility.DestroyGameObject(mNavigation);
        (GoResultBg, mNavigation, mTutorialTriggers) = (null, null, null);
        DestroyCamera();
        DestroyUI(false);
        foreach (var unit in mBattle?.AllUnits ?? []) unit.UnloadBattleVoice();
        mBattle?.Release();
        Battle = null;
        if (FadeController.InstanceExists) FadeController.Instance.ReleaseFadeUnits();

        // Whoever is thrown out to the title may have left it resting, or twice as fast.
        if (TimeManager.GetInstanceIfInitialized() is not null) TimeManager.SetTimeScale(TimeManager.TimeScaleGroups.Game, 1);
    }
}
