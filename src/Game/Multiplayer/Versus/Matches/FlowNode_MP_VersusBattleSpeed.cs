/*
 * Reads or changes the battle speed that is kept globally for one kind of match. The node's type
 * picks the stored value, the pin says what happens to it, and the value left there picks the
 * output.
 */
using static VIDA.GlobalVars;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>How fast a kind of match runs whose room the player opens.</summary>
[Pin(PIN_INPUT_CHANGE_BATTLE_SPEED, "バトルスピード変更", Input), Pin(PIN_INPUT_CHECK_BATTLE_SPEED, "バトルスピード確認", Input)]
[Pin(PIN_INPUT_SET_BATTLE_SPEED_OFF, "倍速バトルOFF設定", Input), Pin(PIN_INPUT_SET_BATTLE_SPEED_ON, "倍速バトルON設定", Input)]
[Pin(PIN_OUTPUT_MIN_SPEED, "倍速バトルOFF", Output), Pin(PIN_OUTPUT_MAX_SPEED, "倍速バトルON", Output)]
public class FlowNode_MP_VersusBattleSpeed : FlowNode
{
    public const int PIN_INPUT_CHANGE_BATTLE_SPEED = 1, PIN_INPUT_CHECK_BATTLE_SPEED = 2, PIN_INPUT_SET_BATTLE_SPEED_OFF = 3, PIN_INPUT_SET_BATTLE_SPEED_ON = 4;
    public const int PIN_OUTPUT_MIN_SPEED = 101, PIN_OUTPUT_MAX_SPEED = 102;

    private const int Normal = 1, Fast = 2;

    public SetVersusBattleSpeedType type;

    public enum SetVersusBattleSpeedType { None, RankMatch, Versus, Friend }

    public override void OnActivate(int pinID)
    {
        // Ends the flow here: nothing is written and no output is activated.
        if (type == SetVersusBattleSpeedType.None) return;
        // An alias, not a copy, so the assignment below writes to the global itself. Friend keeps
        // this binding; the next two lines point it elsewhere.
        ref int speed = ref SelectedFriendMatchPlayBtlSpeed;
        if (type == SetVersusBattleSpeedType.RankMatch) speed = ref SelectedRankMatchPlayBtlSpeed;
        if (type == SetVersusBattleSpeedType.Versus) speed = ref SelectedVersusPlayBtlSpeed;
        // Changing turns 1 into 2 and anything else into 1; checking writes the same value back.
        speed = pinID switch
        {
            PIN_INPUT_CHANGE_BATTLE_SPEED => speed == Normal ? Fast : Normal,
            PIN_INPUT_SET_BATTLE_SPEED_OFF => Normal,
            PIN_INPUT_SET_BATTLE_SPEED_ON => Fast,
            _ => speed,
        };
        ActivateOutputLinks(speed == Normal ? PIN_OUTPUT_MIN_SPEED : PIN_OUTPUT_MAX_SPEED);
    }
}
