/*
 * Runs the show of a summon from the first fade of the music to its end or a skip. Start launches
 * Begin as a coroutine, which takes the results, waits for downloads, prepares the tiles and the
 * touch area, and creates mState last. Until that exists, Update does nothing; afterwards it
 * either runs the machine or, on a skip, sends it to State_EndSetting. Input pins other than the
 * card unit's start, and taps on the touch area, merely raise flags. Release lets go of the sound
 * handles for the music and the unit's voice.
 */
using System.Collections;
using Jx;

namespace VIDA;

/// <summary>
/// The show of a summon: the kiln fires, tiles come out, and each is turned over. Results that were paid with gems come one by
/// one; others as pages of small tiles.
/// </summary>
[Pin(PIN_IN_SKIP_ALL, "演出全スキップ", PinTypes.Input, PIN_IN_SKIP_ALL)]
[Pin(PIN_OT_SETUPED, "Setuped", PinTypes.Output, PIN_OT_SETUPED)]
[Pin(PIN_IN_NEXT_PAGE, "NextPage", PinTypes.Input, PIN_IN_NEXT_PAGE)]
[Pin(PIN_OT_PAGE_WAITS, "PageWaits", PinTypes.Output, PIN_OT_PAGE_WAITS)]
[Pin(PIN_OT_PAGE_STARTS, "PageStarts", PinTypes.Output, PIN_OT_PAGE_STARTS)]
[Pin(PIN_IN_CARD_UNIT_START, "StartCardUnit", PinTypes.Input, PIN_IN_CARD_UNIT_START)]
[Pin(PIN_IN_CARD_UNIT_FINISHED, "CardUnitFinished", PinTypes.Input, PIN_IN_CARD_UNIT_FINISHED)]
[Pin(PIN_IN_NEXT_PHASE, "NextPhase", PinTypes.Input, PIN_IN_NEXT_PHASE)]
[Pin(PIN_OT_CARD_UNIT, "CardUnit", PinTypes.Output, PIN_OT_CARD_UNIT)]
[Pin(PIN_OT_CARD_UNIT_STARTED, "CardUnitStarted", PinTypes.Output, PIN_OT_CARD_UNIT_STARTED)]
[Pin(PIN_OT_CARD_UNIT_RESET, "CardUnitReset", PinTypes.Output, PIN_OT_CARD_UNIT_RESET)]
public partial class GachaController : MonoSingleton<GachaController>, IFlowInterface
{
    public const int PIN_IN_SKIP_ALL = 1, PIN_OT_SETUPED = 50, PIN_IN_NEXT_PAGE = 100, PIN_OT_PAGE_WAITS = 101, PIN_OT_PAGE_STARTS = 102;
    public const int PIN_IN_CARD_UNIT_START = 200, PIN_IN_CARD_UNIT_FINISHED = 201, PIN_IN_NEXT_PHASE = 202;
    public const int PIN_OT_CARD_UNIT = 250, PIN_OT_CARD_UNIT_STARTED = 251, PIN_OT_CARD_UNIT_RESET = 252;
    public const int MAX_VIEW_STONE = 10;
    public const string FinishEvent = "GACHA_ANIM_FINISH";

    private const string UNIT_GET_VOICE = "chara_0001", Jingle = "JIN_0010";
    private const float SoundFadeSeconds = 1;

    /// <summary>
    /// Begin pairs these by position with GachaResultData.excites, so their order decides which
    /// parameter gets which colour.
    /// </summary>
    private static readonly string[] SequenceParameters = ["seqF_root", "seqS_root", "seqT_root", "seqFo_root", "seqFi_root"];

    /// <summary>The layer on which results are shown.</summary>
    public GameObject? DropMaterial;

    /// <summary>Shows one result large.</summary>
    public GameObject OpenMaterial;

    public GameObject[] ResetMaterials = [];
    public GameObject? GaugeObject;
    public bool OnShardEffect = true;
    public float UNIT_GET_VOICE_DELAY = 1.4f;

    private StateMachine<GachaController>? mState;
    private GachaDropData[] drops = [];
    private GachaFlowType mFlowType;
    private bool mClicked, AllAnimSkip, IsNextDropSet;
    private MySound.VolumeHandle? mBGMVolume;
    private MySound.PlayHandle? mJingleHandle;
    private MySound.Voice? m_UnitVoice;

    public enum GachaFlowType : byte
    {
        /// <summary>One by one.</summary>
        Rare = 0,

        /// <summary>One page.</summary>
        Normal = 1,

        /// <summary>Several pages.</summary>
        Special = 2,
    }

    public bool FinishedCardUnitAnimation { get; private set; }

    public bool NextGachaPhase { get; private set; }

    /// <summary>
    /// The number of results, not a position among them.
    /// </summary>
    public int GachaSequence => drops.Length;

    /// <summary>
    /// Ten results in the Rare flow give false; the same ten as a page, or a single result in
    /// whatever flow, give true.
    /// </summary>
    public bool IsSingleAnimation => drops.Length == 1 || mFlowType != GachaFlowType.Rare;

    /// <summary>
    /// Before the tutorial has ended this is true at once, so that Begin doesn't wait for downloads
    /// then.
    /// </summary>
    private static bool IsAssetDownloadDone => !GlobalVars.IsTutorialEnd || AssetDownloader.isDone;

    /// <summary>
    /// The count is looked at first: 11 results are Special even when paid with coins. Up to 10 are
    /// Rare if paid with coins or if even one of them is an artifact, and Normal otherwise.
    /// </summary>
    public static GachaFlowType FlowOf(GachaDropData[] results, bool paidWithCoins) =>
        results.Length > MAX_VIEW_STONE ? GachaFlowType.Special
        : paidWithCoins || results.Any(static drop => drop.artifact is not null) ? GachaFlowType.Rare
        : GachaFlowType.Normal;

    public void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_SKIP_ALL: AllAnimSkip = true; break;
            case PIN_IN_NEXT_PAGE: IsNextDropSet = true; break;
            case PIN_IN_CARD_UNIT_START: StartGetCardUnitAnim(); break;
            case PIN_IN_CARD_UNIT_FINISHED: FinishedCardUnitAnimation = true; break;
            case PIN_IN_NEXT_PHASE: NextGachaPhase = true; break;
        }
    }

    /// <summary>It goes on until the show ends or is skipped.</summary>
    public void PlayJINGLE0010()
    {
        // Fades out a loop that is still running before its handle is overwritten; without the
        // handle it could no longer be stopped from here.
        mJingleHandle?.Stop(SoundFadeSeconds);
        mJingleHandle = MySound.Instance.PlayLoop(Jingle, Jingle, MySound.EType.JINGLE);
    }

    protected override void Start() => StartTask(Begin());

    protected override void Update()
    {
        if (mState is null) return;
        // A skip asked for while Begin is still waiting stays in the flag and takes effect in the
        // first Update that finds a machine.
        if (AllAnimSkip)
        {
            GameUtility.SetAnimatorTrigger(this, "all_anime_skip");
            mState.GotoState<State_EndSetting>();
        }
        else
        {
            mState.Update();
        }
    }

    protected override void Release()
    {
        mBGMVolume?.Discard();
        mBGMVolume = null;
        ResetUnitVoice();
    }

    private static void Show(GameObject? part, bool on) => GameUtility.SetGameObjectActive(part, on);

    private void Fire(int pinID) => FlowNode_GameObject.ActivateOutputLinks(this, pinID);

    private IEnumerator Begin()
    {
        drops = GachaResultData.drops;
        // Without results or a layer to show them on, the coroutine ends before mState is made, so
        // Update stays idle.
        if (drops.Length == 0 || !DropMaterial)
        {
            DebugUtility.LogError(drops.Length == 0 ? "排出結果が存在しません" : "演出用オブジェクトが存在しません");
            yield break;
        }
        mFlowType = FlowOf(drops, GachaResultData.IsCoin);
        mBGMVolume = new(MySound.EType.BGM);
        mBGMVolume.SetVolume(0, SoundFadeSeconds);
        HomeWindow.Current?.SetVisible(false);
        while (!IsAssetDownloadDone) yield return null;
        Reflesh(0);
        Show(DropMaterial, false);
        // Zip stops at the shorter list. Colours 1, 1, 2, 2, 3 would set seqF_root to 1 and, at
        // the end, seqFi_root to 3.
        foreach (var (parameter, colour) in SequenceParameters.Zip(GachaResultData.excites)) this.Get<Animator>()?.SetInt(parameter, colour);
        // The last colour chooses the line that GachaVoice.Play3 says, so it must be set before a
        // motion calls that.
        this.Get<GachaVoice>()?.Excites = GachaResultData.excites[^1];
        CreateTouchArea();
        InitThumbnailTemplateList();
        // Comes after all preparation, because Update starts to run the states as soon as this
        // field is filled.
        mState = new(this);
        mState.GotoState<State_WaitStartupAnimation>();
    }

    // It lies behind everything of the show, so that buttons of the show come first.
    private void CreateTouchArea()
    {
        var area = new GameObject("TouchArea").Add<RectTransform>();
        area.SetParent(Transform, keepWorld: false);
        // Anchors from corner to corner with no size of its own stretch the area over its whole
        // parent.
        area.AnchorMin = Vector2.Zero;
        area.AnchorMax = Vector2.One;
        area.SizeDelta = Vector2.Zero;
        area.SiblingIndex = 0;
        area.GameObject.Add<NullGraphic>();
        // A tap counts only while the machine is in State_Listening and no skip is under way. The
        // |= keeps an earlier tap that hasn't been taken yet from being wiped by a later one that
        // doesn't count.
        area.GameObject.Add<TouchController>().OnClick = _ => mClicked |= !AllAnimSkip && mState?.State is State_Listening;
    }

    /// <summary>
    /// Reads and clears the tap in one step, so that one tap can't move the show on twice.
    /// </summary>
    private bool TakeTap()
    {
        (bool tapped, mClicked) = (mClicked, false);
        return tapped;
    }

    private void SetupUnitVoice()
    {
        // Done before the checks, so that a result without a voice doesn't leave the previous
        // unit's voice loaded.
        ResetUnitVoice();
        if (CurrentDropData is not { isNew: true, unit: { } unit }) return;
        string name = AssetPath.UnitVoiceFileName(unit, null, "");
        if (string.IsNullOrEmpty(name)) DebugUtility.LogError("UnitParamにボイス設定がありません.");
        else m_UnitVoice = new("VO_" + name, name, name + "_");
    }

    /// <summary>
    /// Stays silent when SetupUnitVoice made no voice, as for a unit that isn't new.
    /// </summary>
    private void PlayUnitVoice() => m_UnitVoice?.Play(UNIT_GET_VOICE, UNIT_GET_VOICE_DELAY, is_stopplay: true);

    private void ResetUnitVoice()
    {
        m_UnitVoice?.StopAll(SoundFadeSeconds);
        m_UnitVoice?.Cleanup();
        m_UnitVoice = null;
    }
}
