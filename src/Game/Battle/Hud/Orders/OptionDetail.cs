/*
 * Shows the stored settings when it starts and writes changes back as they are made. Volumes go
 * through Follow, and the two switches share their words through SetSwitch. A new battle speed is
 * only stored on the click; OnDestroy applies it when the options go away, and then tells
 * listeners that automatic play may have changed.
 */
namespace VIDA;

/// <summary>The options in the battle's menu: volumes, marks of prepared skills, and the battle's speed.</summary>
[Pin(11, "ToggleChargeDisp", PinTypes.Input)]
public class OptionDetail : Screen
{
    public Slider? SoundVolume;
    public Slider? MusicVolume;
    public Slider? VoiceVolume;
    public Label? ChargeDispText;

    /// <summary>They only show the settings; their graph changes them.</summary>
    public Toggle? SkillScenes, CloseUps;
    public Button? battleSpeedButton;
    public Label? battleSpeedText;
    public GameObject? battleSpeedLockObj;

    public override void Activated(int pinID)
    {
        if (pinID != 11) return;
        // The new value is the opposite of the stored one; label, setting and the marks in the
        // scene all get it.
        bool shown = !GameUtility.Config_ChargeDisp;
        SetSwitch(ChargeDispText, shown);
        GameUtility.Config_ChargeDisp.Value = shown;
        SceneBattle.Instance.OrNull()?.ReflectCastSkill(shown);
    }

    public void OnClickBattleSpeedButton()
    {
        GameUtility.Config_UseBattleSpeed.Value = !GameUtility.Config_UseBattleSpeed;
        SetSwitch(battleSpeedText, GameUtility.Config_UseBattleSpeed);
    }

    protected override void Start()
    {
        Follow(SoundVolume, GameUtility.Config_SoundVolume, static volume => GameUtility.Config_SoundVolume = volume);
        Follow(MusicVolume, GameUtility.Config_MusicVolume, static volume => GameUtility.Config_MusicVolume = volume);
        Follow(VoiceVolume, GameUtility.Config_VoiceVolume, static volume => GameUtility.Config_VoiceVolume = volume);
        if (battleSpeedButton)
        {
            // Without this the button is locked, gets no listener, and its label says off whatever
            // is stored.
            bool available = BattleSpeedController.isPremium;
            if (available) battleSpeedButton!.AddClickListener(_ => OnClickBattleSpeedButton());
            GameUtility.SetGameObjectActive(battleSpeedLockObj, !available);
            battleSpeedButton!.Interactable = available;
            SetSwitch(battleSpeedText, available && GameUtility.Config_UseBattleSpeed);
        }
        SetSwitch(ChargeDispText, GameUtility.Config_ChargeDisp);
        if (SkillScenes) GameUtility.SetToggle(SkillScenes, GameUtility.Config_DirectionCut);
        if (CloseUps) GameUtility.SetToggle(CloseUps, GameUtility.Config_ZoomEffect);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void OnDestroy()
    {
        // Nothing may be set up again while the game's manager is already gone.
        if (GameManager.GetInstanceIfInitialized() is null) return; // the program ends
        if (BattleSpeedController.BattleTimeConfig)
        {
            // Where speed is bound to automatic play, that is switched on along with it.
            if (BattleSpeedController.isAutoOnly) GameUtility.Config_UseAutoPlay.Value = true;
            // Read before SetUp and put back after it, so that setting up doesn't lose the speed
            // in use.
            float speed = BattleSpeedController.CurrentSpeed;
            BattleSpeedController.SetUp();
            if (BattleSpeedController.IsEnableSpeedControll) BattleSpeedController.SetSpeed(speed);
        }
        else
        {
            BattleSpeedController.ResetSpeed();
        }
        GlobalEvent.Invoke(FlowNode_BattleSpeedAutoSetting.AUTO_TOGGLE_CHANGE_KEY);
    }

    private static void Follow(Slider? slider, float volume, Action<float> store)
    {
        if (!slider) return;
        // Set before the listener is added, so that showing a volume doesn't store it again.
        slider!.Value = volume;
        slider.Changed.Add(store);
    }

    private static void SetSwitch(Label? label, bool on) =>
        GameUtility.SetText(label, LocalizedText.Get(on ? "sys.BTN_CHARGE_DISP_ON" : "sys.BTN_CHARGE_DISP_OFF"));
}
