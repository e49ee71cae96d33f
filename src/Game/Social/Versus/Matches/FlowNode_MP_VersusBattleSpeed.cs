/*
 * Toggles or reports the battle speed of one kind of match, kept as 1 or 2 in a global variable
 * for each kind. The type field chooses the global; pin 1 changes it first, and either input pin
 * then ends in the output for the value now stored.
 */
using static VIDA.GlobalVars;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>How fast a kind of match runs whose room the player opens.</summary>
[Pin(PIN_INPUT_CHANGE_BATTLE_SPEED, "バトルスピード変更", Input), Pin(PIN_INPUT_CHECK_BATTLE_SPEED, "バトルスピード確認", Input)]
[Pin(PIN_OUTPUT_MIN_SPEED, "倍速バトルOFF", Output), Pin(PIN_OUTPUT_MAX_SPEED, "倍速バトルON", Output)]
public class FlowNode_MP_VersusBattleSpeed : FlowNode
{
    public const int PIN_INPUT_CHANGE_BATTLE_SPEED = 1, PIN_INPUT_CHECK_BATTLE_SPEED = 2, PIN_OUTPUT_MIN_SPEED = 101, PIN_OUTPUT_MAX_SPEED = 102;

    public SetVersusBattleSpeedType type;

    public enum SetVersusBattleSpeedType { None, RankMatch, Versus, Friend }

    public override void OnActivate(int pinID)
    {
        if (type == SetVersusBattleSpeedType.None) return;
        ref int speed = ref SelectedFriendMatchPlayBtlSpeed;
        if (type == SetVersusBattleSpeedType.RankMatch) speed = ref SelectedRankMatchPlayBtlSpeed;
        if (type == SetVersusBattleSpeedType.Versus) speed = ref SelectedVersusPlayBtlSpeed;
        // Swaps 1 and 2, as 3 - 1 = 2 and 3 - 2 = 1; speed is a ref local, so the chosen global
        // itself changes.
        if (pinID == PIN_INPUT_CHANGE_BATTLE_SPEED) speed = 3 - speed;
        ActivateOutputLinks(speed == 1 ? PIN_OUTPUT_MIN_SPEED : PIN_OUTPUT_MAX_SPEED);
    }
}
