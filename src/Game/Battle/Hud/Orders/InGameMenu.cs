/*
 * Runs the corner menu of a battle through the scene, which it looks up anew at each use. Start
 * sets the buttons by what the quest allows, and Prepare subscribes to the quest's end; OnDestroy
 * takes that back. Giving up goes from a pin through a question to OnGiveUp, which ends the quest
 * in the way its kind needs. Automatic play goes through ToggleAutoPlay, which keeps the battle's
 * request, the stored settings and the buttons in step. Update only fades parts and renews the
 * words about the turn.
 */
namespace VIDA;

/// <summary>The menu beside a battle: missions, options, automatic play, and giving up.</summary>
[Pin(PINID_DEBUG, "Start Debug", PinTypes.Input)]
[Pin(PINID_GIVEUP, "Give Up", PinTypes.Input)]
[Pin(PINID_CLOSE_GIVEUP_WINDOW, "Close Give Up Window", PinTypes.Input)]
[Pin(PINID_OVER, "Battle ended meanwhile", PinTypes.Output)]
public partial class InGameMenu : Screen
{
    /// <summary>
    /// Fired by OnQuestEnd alone, when the quest ends while Door takes no clicks.
    /// </summary>
    public const int PINID_OVER = 101;

    private const int PINID_DEBUG = 1, PINID_GIVEUP = 2, PINID_CLOSE_GIVEUP_WINDOW = 100;

    public GameObject? MissionButton;
    public GameObject? ExitButton;
    public GameObject? OptionButton;
    public GameObject? DebugButton;
    /// <summary>
    /// Prepare touches it only where automatic play is not on offer. OnGiveUp also asks whether it
    /// exists at all, to decide if the menu goes on taking clicks.
    /// </summary>
    public GameObject? ArenaSkipButton;

    // Two faces of one switch, or a toggle.
    public Button? AutoPlayOn;
    /// <summary>
    /// Shown while automatic play is on, and AutoPlayOn while it is off: each button is named for
    /// what a click does.
    /// </summary>
    public Button? AutoPlayOff;
    public Toggle? AutoPlay;

    /// <summary>All that it shows beside the battle. A scene's buttons take its place.</summary>
    public CanvasGroup? Corner;

    /// <summary>What reaches down into the picture, and makes way while a skill shows there.</summary>
    public CanvasGroup[] Lower = [];

    /// <summary>Opens its window, and takes no clicks while that is open.</summary>
    public CanvasGroup? Door;

    /// <summary>Says in its window that others don't wait for the player, and how long the turn still lasts.</summary>
    public Label? GoesOn;

    /// <summary>Counts what lies in chests, where that is paid.</summary>
    public CanvasGroup? Spoils;

    /// <summary>What automatic play does and leaves.</summary>
    public GameObject? AutoMode_Parent;
    public GameObject? AutoMode_Treasure;
    public GameObject? AutoMode_Skill;
    /// <summary>
    /// Shown in multiplayer quests, whatever is decided about automatic play.
    /// </summary>
    public GameObject? MultiHiSpeedParent;

    /// <summary>A quest without missions hides their button; else it is only switched off.</summary>
    public bool HideMissionButton;

    /// <summary>In seconds.</summary>
    private const float MakingWay = 0.2f;

    /// <summary>
    /// The question that is open, kept so that the closing pin and the quest's end can both dismiss
    /// it.
    /// </summary>
    private GameObject? mGiveUpWindow;

    /// <summary>
    /// The menu that woke last, or null once that one is destroyed.
    /// </summary>
    public static InGameMenu? Instance { get; private set; }

    private static SceneBattle? Scene => SceneBattle.Instance.OrNull();

    /// <summary>
    /// While this holds, giving up asks another question and resets the progress, the automatic
    /// play toggle is locked, and the treasure mark stays hidden.
    /// </summary>
    private static bool IsMeasuring => GameManager.Instance.Player.IsAutoRepeatQuestMeasuring;

    public override void Activated(int pinID)
    {
        if (pinID == PINID_CLOSE_GIVEUP_WINDOW)
        {
            mGiveUpWindow.OrNull()?.Get<UIDialog>()?.BeginClose();
            mGiveUpWindow = null;
        }
        else if (pinID == PINID_GIVEUP)
        {
            // The measuring question goes before the quest's own. A kind of quest whose
            // LeaveQuestion is null is left at once, without a dialog; without a scene or quest
            // the general question is asked.
            string? text = IsMeasuring ? "sys.CONFIRM_GIVEUP_AUTO_REPEAT_CHECK" : Scene is { CurrentQuest: not null } scene ? scene.Kind.LeaveQuestion : "sys.CONFIRM_GIVEUP";
            if (text is null) OnGiveUp(null);
            else mGiveUpWindow = UIUtility.ConfirmBox(LocalizedText.Get(text, Spent()), OnGiveUp, null);
        }
    }

    public void TurnOnAutoPlay() => ToggleAutoPlay(true);

    public void TurnOffAutoPlay() => ToggleAutoPlay(false);

    public void ToggleAutoPlay(bool enable)
    {
        // Without a battle nothing is requested or stored, yet the buttons below still change.
        if (Scene is { Battle: { } battle })
        {
            battle.RequestAutoBattle = enable;
            // Saves only on a real change: turning on what is already on writes nothing to the
            // preferences.
            if (enable != GameUtility.Config_UseAutoPlay.Value)
            {
                GameUtility.Config_UseAutoPlay.Value = GameUtility.Config_AutoPlaySinceBattle.Value = enable;
                PlayerPrefsUtility.Save(); // a battle that is torn off goes on in the same way
            }
            // Nobody touches the screen during automatic play, so the device must be kept from
            // sleeping; turning it off restores the usual setting.
            if (enable) GameUtility.SetNeverSleep();
            else GameUtility.SetDefaultSleepSetting();
        }
        GameUtility.SetGameObjectActive(AutoPlayOn, !enable);
        GameUtility.SetGameObjectActive(AutoPlayOff, enable);
        GameUtility.SetGameObjectActive(AutoMode_Parent, enable);
        if (AutoMode_Parent.OrNull()?.Get<Animator>() is { } animator) animator.SetBool("open", enable);
        Scene?.ToggleAutoPlay(enable);
    }

    /// <summary>A tutorial hides automatic play until it has told of it.</summary>
    public void ToggleAutoBattle(bool is_active)
    {
        // ShowAutoPlay reads battle and quest without checking them, so both are made sure of
        // here.
        if (Scene is not { Battle: not null, CurrentQuest: { } quest } || !quest.CheckAllowedAutoBattle()) return;
        if (is_active) ShowAutoPlay();
        else HideAutoPlay();
    }

    /// <summary>Other players' turns leave nothing to switch.</summary>
    public void MultiAutoDisplay(bool is_active)
    {
        if (Scene?.CurrentQuest is { } quest && (quest.type is QuestTypes.Multi or QuestTypes.Gps || quest.IsMultiVersus))
            GameUtility.SetGameObjectActive(AutoPlay, is_active);
    }

    protected override void Awake()
    {
        Instance = this;
        // A menu that the scene already holds is not replaced, though Instance is.
        if (Scene is { } scene && !scene.mInGameMenu) scene.mInGameMenu = this;
    }

    protected override void Start()
    {
        if (Scene is { CurrentQuest: { } quest } scene) Prepare(scene, quest);
        // The back key of the door first asks the scene to take a step back; without a scene the
        // answer is false.
        if (Door.OrNull()?.InChildren<BackHandler>(inactive: true) is { } key) key.Instead = static () => Scene is { } scene && scene.TakeStepBack();
        GameUtility.SetGameObjectActive(DebugButton, false);
        var played = Scene?.CurrentQuest;
        if (played is not null && MissionButton)
        {
            if (HideMissionButton) MissionButton!.SetActive(played.HasMission());
            else if (MissionButton!.InChildren<Selectable>(inactive: true) is { } button) button.Interactable = played.HasMission();
        }
        GameUtility.SetGameObjectActive(ExitButton, played?.CheckAllowedRetreat() == true && !GameManager.Instance.AudienceMode);
        // The pattern proves that there is a quest, so played can't be null behind it. An arena
        // fight reckoned beforehand gets its own word for leaving, and a skipped one can't be left
        // by this button.
        if (Scene is { CurrentQuest: not null, IsPlayingPreCalcResultQuest: true } && played!.CheckAllowedRetreat())
        {
            UIUtility.SetText(ExitButton, LocalizedText.Get("sys.BTN_RETIRE_ARENA"));
            if (ExitButton.OrNull()?.InChildren<Selectable>(inactive: true) is { } exit && Scene.Battle is { IsArenaSkip: true }) exit.Interactable = false;
        }
    }

    protected override void Update()
    {
        Corner.OrNull()?.Alpha = EventScript.AreButtonsShown ? 0 : 1;
        // The share of a full fade that falls to this frame: at 0.05 seconds it is 0.05 / 0.2 =
        // 0.25, so a part is gone after four such frames. The clamp keeps the sum between 0 and 1.
        float step = Clock.Delta / MakingWay;
        foreach (var part in Lower) part.Alpha = Math.Clamp(part.Alpha + (Scene is { IsSkillShown: true } ? -step : step), 0, 1);
        // Written anew in each frame because the time runs down, but only while the words can be
        // seen.
        if (GoesOn.OrNull() is { GameObject.ActiveInHierarchy: true } words && Scene is { } scene) words.Text = TellGoesOn(scene);
    }

    protected override void OnDestroy()
    {
        if (Scene is { } scene) scene.OnQuestEnd -= OnQuestEnd;
        // A newer menu may have taken the place already, and must keep it.
        if (Instance == this) Instance = null;
    }

    /// <summary>
    /// Names the time left only where the turn has a limit; with a limit of 0 it just says that the
    /// battle goes on.
    /// </summary>
    private static string TellGoesOn(SceneBattle scene) => scene.MultiPlayInputTimeLimit > 0
        ? LocalizedText.Get("sys.MENU_YOUR_TURN", scene.GetMultiPlayInputTimeLimit)
        : LocalizedText.Get("sys.MENU_GOES_ON");

    private void Prepare(SceneBattle scene, QuestParam quest)
    {
        GameUtility.SetGameObjectActive(GoesOn, scene.IsSend);
        scene.OnQuestEnd += OnQuestEnd;
        // Made transparent rather than inactive, so it keeps its place. Both the kind of battle
        // and the quest must grant gold.
        if (Spoils) Spoils!.Alpha = scene.Kind.PaysSpoils && quest.CheckEnableGainedGold() ? 1 : 0;
        bool coop = quest.type is QuestTypes.Multi or QuestTypes.MultiGps;
        if (quest.CheckAllowedAutoBattle() && !GameManager.Instance.AudienceMode)
        {
            AutoPlayOn.OrNull()?.Clicked.Add(TurnOnAutoPlay);
            AutoPlayOff.OrNull()?.Clicked.Add(TurnOffAutoPlay);
            ShowAutoPlay();
            // Added after ShowAutoPlay has set the toggle, so that showing the first state can't
            // count as the player's choice and run ToggleAutoPlay.
            if (AutoPlay) AutoPlay!.Changed.Add(ToggleAutoPlay);
        }
        else
        {
            HideAutoPlay();
            GameUtility.SetGameObjectActive(ArenaSkipButton, scene.IsPlayingArenaOrDuelQuest);
            // HideAutoPlay has just hidden the toggle; a battle with others brings it back, off
            // and locked. This must therefore come after that call.
            if (coop && AutoPlay)
            {
                AutoPlay!.GameObject.SetActive(true);
                (AutoPlay.IsOn, AutoPlay.Interactable) = (false, false);
            }
        }
        GameUtility.SetGameObjectActive(MultiHiSpeedParent, scene.IsPlayingMultiQuest);
    }

    /// <summary>
    /// Takes the state from the battle's request, not from the stored setting. Needs a scene with a
    /// battle and a quest. Battles with others have their own settings for treasure and skills.
    /// </summary>
    private void ShowAutoPlay()
    {
        bool on = Scene!.Battle!.RequestAutoBattle;
        bool coop = Scene.CurrentQuest!.type is QuestTypes.Multi or QuestTypes.MultiGps;
        GameUtility.SetGameObjectActive(AutoPlayOn, !on);
        GameUtility.SetGameObjectActive(AutoPlayOff, on);
        if (AutoPlay)
        {
            AutoPlay!.GameObject.SetActive(true);
            (AutoPlay.IsOn, AutoPlay.Interactable) = (on, !IsMeasuring);
        }
        GameUtility.SetGameObjectActive(AutoMode_Parent, on);
        GameUtility.SetGameObjectActive(AutoMode_Treasure,
            !IsMeasuring && (coop ? GameUtility.Config_AutoMode_TreasureMulti : GameUtility.Config_AutoMode_Treasure).Value);
        // Lit when the setting that keeps skills from automatic play is on.
        GameUtility.SetGameObjectActive(AutoMode_Skill,
            (coop ? GameUtility.Config_AutoMode_DisableSkillMulti : GameUtility.Config_AutoMode_DisableSkill).Value);
    }

    private void HideAutoPlay()
    {
        GameUtility.SetGameObjectActive(AutoPlayOn, false);
        GameUtility.SetGameObjectActive(AutoPlayOff, false);
        GameUtility.SetGameObjectActive(AutoPlay, false);
        GameUtility.SetGameObjectActive(AutoMode_Parent, false);
        GameUtility.SetGameObjectActive(AutoMode_Treasure, false);
        GameUtility.SetGameObjectActive(AutoMode_Skill, false);
    }

    /// <summary>What the player has spent on this very battle, and doesn't get back.</summary>
    private static string Spent()
    {
        int items = Scene?.Battle?.GetQuestRecord()?.used_items.Values.Sum() ?? 0;
        int gold = Scene?.CurrentQuest?.type == QuestTypes.Ordeal ? GlobalVars.OrdealSupports?.Sum(static unit => unit?.GetCost() ?? 0) ?? 0
            : GlobalVars.SelectedSupport.Get()?.GetCost() ?? 0;
        return (items > 0 ? LocalizedText.Get("sys.LEAVING_USED", items) : "") + (gold > 0 ? LocalizedText.Get("sys.LEAVING_BORROWED", Written.Number(gold)) : "");
    }

    private void OnQuestEnd()
    {
        // Takes the same way as the pin, so a question still open can't be answered after the end.
        Activated(PINID_CLOSE_GIVEUP_WINDOW);
        if (Door is { BlocksRaycasts: false }) Fire(PINID_OVER); // a battle with others goes on under the open window
    }

    /// <summary>
    /// Runs when the question is confirmed, or directly with null where none is asked; the argument
    /// is not used.
    /// </summary>
    private void OnGiveUp(GameObject? go)
    {
        if (Scene is not { Battle: not null } scene) return;
        if (IsMeasuring) GameManager.Instance.Player.AutoRepeatQuestProgress.Reset();
        if (scene.IsPlayingArenaOrDuelQuest) scene.ForceEndQuestInArena();
        else if (scene.IsPlayingGvGQuest) scene.ForceEndQuestInGvG();
        else scene.ForceEndQuest();
        // Lets clicks pass through the whole menu, so that giving up can't be pressed again while
        // the quest ends.
        if (!ArenaSkipButton && this.Get<CanvasGroup>() is { } group) group.BlocksRaycasts = false;
    }
}
