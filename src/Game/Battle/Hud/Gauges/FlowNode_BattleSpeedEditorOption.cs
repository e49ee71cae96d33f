namespace VIDA;

/// <summary>Keeps the settings for speed and automatic play in step on the screens before a battle.</summary>
[NodeType("System/Battle/Speed/BattleSpeedEditorOption")]
[Pin(INPUT_AUTO_PLAY_ON, "オートプレイON", PinTypes.Input, INPUT_AUTO_PLAY_ON)]
[Pin(INPUT_AUTO_PLAY_OFF, "オートプレイOFF", PinTypes.Input, INPUT_AUTO_PLAY_OFF)]
[Pin(INPUT_REFLESH, "表示更新", PinTypes.Input, INPUT_REFLESH)]
[Pin(INPUT_BATTLE_SPEED_ON, "倍速機能ON", PinTypes.Input, INPUT_BATTLE_SPEED_ON)]
[Pin(INPUT_BATTLE_SPEED_OFF, "倍速機能OFF", PinTypes.Input, INPUT_BATTLE_SPEED_OFF)]
public class FlowNode_BattleSpeedEditorOption : FlowNode
{
    public const int INPUT_AUTO_PLAY_ON = 1;
    public const int INPUT_AUTO_PLAY_OFF = 2;
    public const int INPUT_REFLESH = 3;
    public const int INPUT_BATTLE_SPEED_ON = 4;
    public const int INPUT_BATTLE_SPEED_OFF = 5;

    public Toggle? AutoPlayToggle;
    public Toggle? battleSpeedToggle;
    public GameObject? battleSpeedLockObj;
    public ScrollablePulldown? BattleSpeedPulldown;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case INPUT_AUTO_PLAY_OFF when BattleSpeedController.isAutoOnly:
                if (battleSpeedToggle) battleSpeedToggle!.IsOn = false;
                GameUtility.Config_UseBattleSpeed.Value = false;
                break;
            case INPUT_REFLESH:
                Refresh();
                break;
            case INPUT_BATTLE_SPEED_ON when BattleSpeedController.isPremium:
                if (BattleSpeedController.isAutoOnly)
                {
                    if (AutoPlayToggle) AutoPlayToggle!.IsOn = true;
                    GameUtility.Config_UseAutoPlay.Value = true;
                }
                GameUtility.Config_UseBattleSpeed.Value = true;
                break;
            case INPUT_BATTLE_SPEED_OFF:
                GameUtility.Config_UseBattleSpeed.Value = false;
                break;
        }
    }

    public void Refresh()
    {
        if (battleSpeedToggle)
        {
            bool available = BattleSpeedController.isPremium;
            GameUtility.SetGameObjectActive(battleSpeedLockObj, !available);
            battleSpeedToggle!.Interactable = available;
            if (!available) GameUtility.Config_UseBattleSpeed.Value = false;
            GameUtility.SetToggle(battleSpeedToggle, GameUtility.Config_UseBattleSpeed);
        }
        if (!BattleSpeedPulldown) return;
        BattleSpeedController.Offer(BattleSpeedPulldown!, BattleSpeedController.PrefsSpeed);
        BattleSpeedPulldown!.OnSelectionChangeDelegate = SetBattleSpeed;
    }

    public void SetBattleSpeed(int index) => BattleSpeedController.SetStartSpeed(BattleSpeedController.CreateBattleSpeedList()[index]);
}
