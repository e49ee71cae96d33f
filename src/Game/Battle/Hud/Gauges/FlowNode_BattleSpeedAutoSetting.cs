namespace VIDA;

/// <summary>Lets the player choose the battle's speed: a button goes through the speeds, a toggle switches all of it.</summary>
[NodeType("System/Battle/Speed/BattleSpeedAutoSetting")]
[Pin(INPUT_CHANGE_BATTLE_SPEED, "オプション画面での倍速切り替え", PinTypes.Input, INPUT_CHANGE_BATTLE_SPEED)]
[Pin(INPUT_AUTO_PLAY_ON, "オートプレイON", PinTypes.Input, INPUT_AUTO_PLAY_ON)]
[Pin(INPUT_AUTO_PLAY_OFF, "オートプレイOFF", PinTypes.Input, INPUT_AUTO_PLAY_OFF)]
[Pin(INPUT_BATTLE_SPEED_ON, "倍速機能ON", PinTypes.Input, INPUT_BATTLE_SPEED_ON)]
[Pin(INPUT_BATTLE_SPEED_OFF, "倍速機能OFF", PinTypes.Input, INPUT_BATTLE_SPEED_OFF)]
[Pin(INPUT_AUTO_PLAY_INTERACTABLE_ON, "オートプレイ操作可", PinTypes.Input, INPUT_AUTO_PLAY_INTERACTABLE_ON)]
[Pin(INPUT_AUTO_PLAY_INTERACTABLE_OFF, "オートプレイ操作不可", PinTypes.Input, INPUT_AUTO_PLAY_INTERACTABLE_OFF)]
[Pin(INPUT_BATTLE_SPEED_INTERACTABLE_ON, "倍速機能 操作可", PinTypes.Input, INPUT_BATTLE_SPEED_INTERACTABLE_ON)]
[Pin(INPUT_BATTLE_SPEED_INTERACTABLE_OFF, "倍速機能 操作不可", PinTypes.Input, INPUT_BATTLE_SPEED_INTERACTABLE_OFF)]
[Pin(INPUT_BATTLE_SPEED_CHANGE, "倍速切り替え", PinTypes.Input, INPUT_BATTLE_SPEED_CHANGE)]
[Pin(INPUT_RESET_BATTLE_SPEED_BUTTON, "倍速ボタンリセット", PinTypes.Input, INPUT_RESET_BATTLE_SPEED_BUTTON)]
public class FlowNode_BattleSpeedAutoSetting : FlowNode
{
    public const int INPUT_CHANGE_BATTLE_SPEED = 1;
    public const int INPUT_AUTO_PLAY_ON = 2;
    public const int INPUT_AUTO_PLAY_OFF = 3;
    public const int INPUT_BATTLE_SPEED_ON = 4;
    public const int INPUT_BATTLE_SPEED_OFF = 5;
    public const int INPUT_AUTO_PLAY_INTERACTABLE_ON = 6;
    public const int INPUT_AUTO_PLAY_INTERACTABLE_OFF = 7;
    public const int INPUT_BATTLE_SPEED_INTERACTABLE_ON = 8;
    public const int INPUT_BATTLE_SPEED_INTERACTABLE_OFF = 9;
    public const int INPUT_BATTLE_SPEED_CHANGE = 10;
    public const int INPUT_RESET_BATTLE_SPEED_BUTTON = 11;

    /// <summary>The global event that the options raise when their speed settings change.</summary>
    public const string AUTO_TOGGLE_CHANGE_KEY = "AUTO_TOGGLE_CHANGE_KEY";

    public Toggle? battleSpeedToggle;
    public GameObject? battleSpeedLockObj;
    public Toggle? autoPlayToggle;
    public bool isShowButtonNotVip = true;

    /// <summary>A picture for each speed that the player has.</summary>
    public ImageArray? battleSpeedArray;
    public Button? battleSpeedChangeButton;

    private int battleSpeedIndex;
    private float[] speedList = [];

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case INPUT_CHANGE_BATTLE_SPEED:
                if (BattleSpeedController.isAutoOnly && BattleSpeedController.BattleTimeConfig) Turn(autoPlayToggle, true);
                Turn(battleSpeedToggle, BattleSpeedController.BattleTimeConfig);
                break;
            case INPUT_AUTO_PLAY_OFF when BattleSpeedController.isAutoOnly:
                Turn(battleSpeedToggle, false);
                SwitchSpeed(false);
                break;
            case INPUT_BATTLE_SPEED_ON:
                if (BattleSpeedController.isAutoOnly) Turn(autoPlayToggle, true);
                SwitchSpeed(true);
                break;
            case INPUT_BATTLE_SPEED_OFF:
                SwitchSpeed(false);
                break;
            case INPUT_AUTO_PLAY_INTERACTABLE_ON or INPUT_AUTO_PLAY_INTERACTABLE_OFF:
                ChangeToggleInteractable(autoPlayToggle, pinID == INPUT_AUTO_PLAY_INTERACTABLE_ON);
                break;
            case INPUT_BATTLE_SPEED_INTERACTABLE_ON or INPUT_BATTLE_SPEED_INTERACTABLE_OFF:
                SetSpeedInteractable(pinID == INPUT_BATTLE_SPEED_INTERACTABLE_ON);
                ShowSpeed(battleSpeedIndex);
                break;
            case INPUT_BATTLE_SPEED_CHANGE:
                OnChangeBattleSpeed();
                break;
            case INPUT_RESET_BATTLE_SPEED_BUTTON:
                ResetBattleSpeedIndex();
                break;
        }
    }

    public int ToBattleSpeedindex(float speed)
    {
        speedList = BattleSpeedController.EnableSpeedList;
        return Math.Max(Array.IndexOf(speedList, speed), 0);
    }

    public void ChangeToggleInteractable(Toggle? toggle, bool value)
    {
        if (toggle) toggle!.Interactable = value;
    }

    public void OnChangeBattleSpeed()
    {
        battleSpeedIndex = battleSpeedIndex + 1 < speedList.Length ? battleSpeedIndex + 1 : 0;
        ShowSpeed(battleSpeedIndex);
        BattleSpeedController.SetStartSpeed(speedList[battleSpeedIndex]);
        BattleSpeedController.SetSpeed(speedList[battleSpeedIndex]);
    }

    public void ResetBattleSpeedIndex() => ShowSpeed(battleSpeedIndex = ToBattleSpeedindex(BattleSpeedController.CurrentSpeed));

    protected override void Awake()
    {
        base.Awake();
        BattleSpeedController.BattleTimeConfig = true;
        var (scene, player) = (SceneBattle.Instance.OrNull(), GameManager.Instance.Player);
        if (scene?.CurrentQuest is { type: QuestTypes.GvG or QuestTypes.Arena })
            BattleSpeedController.SetupEnableBattleSpeedList(player.GetExpansionDatas(ExpansionPurchaseParam.eExpansionType.TripleSpeed));
        battleSpeedIndex = ToBattleSpeedindex(BattleSpeedController.PrefsSpeed);
        bool againstPlayers = scene is { CurrentQuest: not null, IsPlayingPvp: true };
        if (againstPlayers) battleSpeedIndex = BattleSpeedController.SPEED_LIST.Length - 1;
        ShowSpeed(battleSpeedIndex);
        bool shown = BattleSpeedController.IsShowSpeedButton();
        if (againstPlayers || !shown)
        {
            GameUtility.SetGameObjectActive(battleSpeedChangeButton, false);
            GameUtility.SetGameObjectActive(battleSpeedToggle, false);
        }
        if (!shown) return;

        GameUtility.SetGameObjectActive(battleSpeedLockObj, false);
        SetSpeedInteractable(true);
        if (player.IsAutoRepeatQuestMeasuring)
        {
            BattleSpeedController.BattleTimeConfig = true;
            ShowSpeed(BattleSpeedController.SPEED_LIST.Length - 1);
        }
        if (battleSpeedToggle) GameUtility.SetToggle(battleSpeedToggle, BattleSpeedController.BattleTimeConfig);
    }

    protected override void OnDestroy()
    {
        if (TimeManager.GetInstanceIfInitialized() is not null) BattleSpeedController.EndBattle();
        base.OnDestroy();
    }

    private static void Turn(Toggle? toggle, bool on)
    {
        if (toggle) toggle!.IsOn = on;
    }

    private void SwitchSpeed(bool on)
    {
        GameUtility.Config_UseBattleSpeed.Value = BattleSpeedController.BattleTimeConfig = on;
        if (on) BattleSpeedController.SetUp();
        else BattleSpeedController.ResetSpeed();
        ResetBattleSpeedIndex();
        SetSpeedInteractable(true);
    }

    private void SetSpeedInteractable(bool value)
    {
        value &= !GameManager.Instance.Player.IsAutoRepeatQuestMeasuring; // a run that is timed keeps its speed
        ChangeToggleInteractable(battleSpeedToggle, value);
        GameUtility.SetButtonIntaractable(battleSpeedChangeButton, value && BattleSpeedController.BattleTimeConfig); // a switched off speed can't be chosen
    }

    private void ShowSpeed(int index)
    {
        if (battleSpeedArray) battleSpeedArray!.ImageIndex = index;
    }
}
