/*
 * Holds the life cycle of the screen and the state that its other methods share: the id of the
 * unit on show, its working copy, the id of the fighting job and the units changed here. Start
 * hooks up events and buttons and leaves the tabs to Begin, one frame later. Activated turns input
 * pins into calls, while Update takes over newer data of the owned unit and drives the image fade,
 * the experience bar, the held item and the idle voice. Flows that show a window and wait for its
 * end can run Present. OnDestroy takes the hub's events back.
 */
using System.Collections;

namespace VIDA;

/// <summary>
/// The screen on which one unit grows. It works on a copy of the unit, which may show another job than the one that the unit fights
/// with and may be ahead of the server; after every answer the copy is made anew.
/// </summary>
[Pin(PIN_OUT_STARTED, "初期化完了", PinTypes.Output)]
[Pin(PIN_OUT_OTHER_UNIT, "異なるユニットを表示", PinTypes.Output)]
[Pin(PIN_IN_CLOSE, "閉じる", PinTypes.Input)]
[Pin(PIN_IN_VIEWER, "ViewerMode ON", PinTypes.Input)]
[Pin(PIN_IN_VOICE_OFF, "UnitVoiceOff", PinTypes.Input)]
[Pin(PIN_IN_IDLE_VOICE_OFF, "StopPlayLeftVoice On", PinTypes.Input)]
[Pin(PIN_IN_IDLE_VOICE_ON, "StopPlayLeftVoice OFF", PinTypes.Input)]
[Pin(PIN_OUT_VOICE_OFF, "UnitVoiceOff Output", PinTypes.Output)]
[Pin(PIN_IN_UNLOCK_TOBIRA, "真理覚醒開放", PinTypes.Input)]
[Pin(PIN_IN_GO_TOBIRA, "真理覚醒遷移チェック", PinTypes.Input)]
[Pin(PIN_OUT_TOBIRA, "真理覚醒画面へ", PinTypes.Output)]
[Pin(PIN_IN_REFRESH_DETAIL, "ユニット詳細表示更新", PinTypes.Input)]
[Pin(PIN_OUT_TIPS, "TIPS表示", PinTypes.Output)]
[Pin(PIN_IN_REBUILD, "リーダースキル表示更新", PinTypes.Input)]
[Pin(PIN_OUT_HOME, "Go to Home", PinTypes.Output)]
[Pin(PIN_IN_ARTIFACTS_CHANGED, "武具装備更新", PinTypes.Input)]
[Pin(PIN_IN_CARDS_CHANGED, "真理想札装備更新", PinTypes.Input)]
[Pin(PIN_IN_GO_RUNE, "ルーン遷移チェック", PinTypes.Input)]
[Pin(PIN_OUT_RUNE, "ルーン画面へ", PinTypes.Output)]
[Pin(PIN_OUT_TRUTH_EQUIPMENT_SHOWN, "専用装備品 演出終了", PinTypes.Output)]
[Pin(PIN_OUT_TOBIRA_ENHANCE_SHOWN, "真理覚醒強化 演出終了", PinTypes.Output)]
[Pin(PIN_OUT_TOBIRA_MAX_SHOWN, "真理覚醒MAX 演出終了", PinTypes.Output)]
[Pin(PIN_OUT_LEVEL_UP_SHOWN, "ユニットLVUP 演出終了", PinTypes.Output)]
[Pin(PIN_OUT_TOBIRA_OPEN_SHOWN, "真理覚醒解放 演出終了", PinTypes.Output)]
[Pin(PIN_OUT_GUEST_TALES, "Guest's tales", PinTypes.Output)]
public partial class UnitEnhanceV3 : Screen, IAbilityScreen
{
    public const int PIN_OUT_STARTED = 1, PIN_OUT_OTHER_UNIT = 10, PIN_IN_CLOSE = 100, PIN_IN_VIEWER = 110;
    public const int PIN_IN_VOICE_OFF = 200, PIN_IN_IDLE_VOICE_OFF = 202, PIN_IN_IDLE_VOICE_ON = 203, PIN_OUT_VOICE_OFF = 210;
    public const int PIN_IN_UNLOCK_TOBIRA = 301, PIN_IN_GO_TOBIRA = 302, PIN_OUT_TOBIRA = 303;
    public const int PIN_IN_REFRESH_DETAIL = 401, PIN_OUT_TIPS = 500, PIN_IN_REBUILD = 550, PIN_OUT_HOME = 700;
    public const int PIN_IN_ARTIFACTS_CHANGED = 800, PIN_IN_CARDS_CHANGED = 810, PIN_IN_GO_RUNE = 901, PIN_OUT_RUNE = 902;
    public const int PIN_OUT_TRUTH_EQUIPMENT_SHOWN = 1100, PIN_OUT_TOBIRA_ENHANCE_SHOWN = 1101, PIN_OUT_TOBIRA_MAX_SHOWN = 1102;
    public const int PIN_OUT_LEVEL_UP_SHOWN = 1103, PIN_OUT_TOBIRA_OPEN_SHOWN = 1104, PIN_OUT_GUEST_TALES = 1200;

    /// <summary>
    /// Holds each id once, in the order of first change, until ClearDirtyUnits is called.
    /// </summary>
    private readonly List<long> mDirtyUnits = [];
    private long mCurrentUnitID;

    // The job that the unit fights with. The one on show is the copy's current job.
    private long mCurrentJobUniqueID;
    private UnitData? mCurrentUnit;
    private float mLastSyncTime;
    private int mLoadingUnitCount;
    private bool mSceneChanging;

    /// <summary>Large windows that the player opens from here, read while nobody waits for them.</summary>
    private LoadRequest[] mOpensNext = [];

    public static UnitEnhanceV3? Instance { get; private set; }

    public UnitData? CurrentUnit => mCurrentUnit;
    public bool HasStarted { get; private set; }
    public bool IsLoading => mLoadingUnitCount > 0;

    private WindowController WindowSelf => this.Get<WindowController>()!;
    /// <summary>
    /// Unit and Job presume that a unit is set. Code that can run earlier has to test mCurrentUnit
    /// first, as Update and several pins in Activated do.
    /// </summary>
    private UnitData Unit => mCurrentUnit!;
    private JobData Job => Unit.CurrentJob!;
    /// <summary>
    /// The player's own record and not the copy, looked up at each read. It can be null, so callers
    /// use it with a null check.
    /// </summary>
    private UnitData? OwnedUnit => Player.FindUnitDataByUniqueID(mCurrentUnitID);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_CLOSE: Close(); break;
            case PIN_IN_VIEWER: OpenModelViewer(); break;
            case PIN_IN_VOICE_OFF:
                StopUnitVoice();
                Fire(PIN_OUT_VOICE_OFF);
                break;
            // One case serves both pins: 202 sets the flag to true, 203 to false.
            case PIN_IN_IDLE_VOICE_OFF or PIN_IN_IDLE_VOICE_ON: IsStopPlayLeftVoice = pinID == PIN_IN_IDLE_VOICE_OFF; break;
            case PIN_IN_UNLOCK_TOBIRA: OpenUnlockTobiraWindow(); break;
            case PIN_IN_GO_TOBIRA: TobiraUIActive(is_immediate: false); break;
            case PIN_IN_GO_RUNE: RuneUIActive(); break;
            case PIN_IN_REFRESH_DETAIL when mCurrentUnit != null: RefreshUnitDetail(); break;
            case PIN_IN_REBUILD when mCurrentUnit != null:
                RebuildUnitData();
                RefreshTabPage();
                break;
            // The guard covers both pins, so neither does anything before a unit is set.
            case PIN_IN_ARTIFACTS_CHANGED or PIN_IN_CARDS_CHANGED when mCurrentUnit != null:
                ShowArtifactSetResult();
                break;
            // Pins 10000 to 10006 stand for the seven entries of TabsByPin; 10003 gives index 3,
            // TruthEquipment. An eighth entry there needs the 7 here raised as well, or its pin is
            // ignored.
            case >= PIN_IN_FIRST_TAB and < PIN_IN_FIRST_TAB + 7: OnTabChange(TabsByPin[pinID - PIN_IN_FIRST_TAB]); break;
        }
    }

    public void LockWindow() => WindowSelf.SetCollision(false);

    public void UnlockWindow() => WindowSelf.SetCollision(true);

    /// <summary>
    /// A new array, so the caller's list survives a following ClearDirtyUnits.
    /// </summary>
    public long[] GetDirtyUnits() => [.. mDirtyUnits];

    public void ClearDirtyUnits() => mDirtyUnits.Clear();

    protected override void OnEnable()
    {
        // The first screen enabled keeps the place; a second one enabled meanwhile does not take
        // it over.
        if (!Instance) Instance = this;
    }

    protected override void OnDisable()
    {
        // A screen that never held the place must not clear it for the one that does.
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    protected override void Start()
    {
        mLeftTime = Clock.Real;
        mDefaultUnitImagePosition = ((RectTransform)mBGUnitImage.Transform).AnchoredPosition;
        Hub.OnSceneChange += OnSceneCHange;
        Hub.OnAbilityRankUpCountPreReset += OnAbilityRankUpCountPreReset;
        WindowSelf.OnWindowStateChange = OnWindowStateChange;
        Popup.Bind(JobChangeButton, OnJobChangeClick);
        Popup.Bind(NextUnitButton, () => OnShiftUnit(1));
        Popup.Bind(PrevUnitButton, () => OnShiftUnit(-1));
        Popup.Bind(UnitKakuseiButton, OpenKakeraWindow);
        Popup.Bind(UnitEvolutionButton, OnEvolutionButtonClick);
        Popup.Bind(ButtonMapEffectJob, OpenMapEffectJob);
        Popup.Bind(CharaQuestButton, OnCharacterQuestOpen);
        // The listener sits on the label's parent, so each label, the combination one included,
        // must have one.
        foreach (var label in ValueLabels) AddParamTooltip(label.Transform.Parent!.GameObject);
        InitJobIcons();
        StartTask(Begin());
    }

    private IEnumerator Begin()
    {
        yield return null; // making the screen was work enough for a frame
        // The tabs come before PIN_OUT_STARTED, so that whoever answers the pin finds the first
        // tab chosen. HasStarted follows the pin and is still false for code that runs within that
        // Fire.
        InitializeTabs();
        Fire(PIN_OUT_STARTED);
        HasStarted = true;
        mOpensNext = Popup.Expect(ArtifactSlots.ArtiSelectPath, ConceptCardSlots.CONCEPT_CARD_EQUIP_WINDOW_PREFAB_PATH, PREFAB_PATH_UNLOCK_TOBIRA_WINDOW);
    }

    protected override void Update()
    {
        if (mCurrentUnit == null) return;
        // Newer data is taken over only while the window is open and not locked, so the copy is
        // not exchanged under a running flow. Without an owned unit the comparison with null is
        // false and nothing is refreshed.
        if (WindowSelf.IsOpened && !mKeepWindowLocked && OwnedUnit?.LastSyncTime > mLastSyncTime)
        {
            // Read before Refresh, so that RefreshReturningJobState gets the job that was selected
            // until then.
            long shownJob = GlobalVars.SelectedJobUniqueID;
            Refresh(mCurrentUnitID, immediate: true);
            RefreshReturningJobState(shownJob);
        }
        if (IsUnitImageFading) FadeUnitImage();
        if (mExpStart < mExpEnd) AnimateExp();
        // A locked window also halts the timer of a held item, so holding it does nothing
        // meanwhile.
        if (mCurrentKyoukaItemHold && !mKeepWindowLocked) mCurrentKyoukaItemHold!.UpdateTimer();
        if (Clock.Real - mLeftTime > PLAY_LEFTVOICE_SPAN && IsCanPlayLeftVoice()) PlayUnitVoice("chara_0008");
    }

    protected override void OnDestroy()
    {
        CloseTooltipIfOpened();
        // The hub may be gone before the screen. If it lives on, the handlers have to come off, or
        // it would keep calling a destroyed screen.
        if (GameManager.GetInstanceIfInitialized() is { } hub)
        {
            hub.OnSceneChange -= OnSceneCHange;
            hub.OnAbilityRankUpCountPreReset -= OnAbilityRankUpCountPreReset;
        }
        ReleaseVoice();
    }

    private void SetUnitDirty()
    {
        if (!mDirtyUnits.Contains(mCurrentUnitID)) mDirtyUnits.Add(mCurrentUnitID);
        // A change counts as activity, so the idle voice waits its full span again.
        mLeftTime = Clock.Real;
    }

    /// <summary>Shows a window and waits until it has gone. One that has no template is left out.</summary>
    private IEnumerator Present<T>(string path, Action<T> fill, string cue = "") where T : Popup
    {
        // Ending at once lets a caller that yields on this go straight to its next step, as if the
        // window had been shown and closed.
        if (mSceneChanging || Popup.Open<T>(path, this) is not { } window) yield break;
        // Told of the unit before fill runs, so fill may build on it.
        if (window is GrowthShow show) show.Stands(Unit);
        fill(window);
        if (cue != "") PlayUnitVoice(cue);
        while (window) yield return null;
    }
}
