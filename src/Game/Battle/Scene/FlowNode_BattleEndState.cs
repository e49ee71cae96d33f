/*
 * Turns the accept pin into a step forward in the battle scene's states and the cancel pin into a
 * step back, and does nothing when there is no scene.
 */
namespace VIDA;

/// <summary>Passes the buttons of a screen on to the battle.</summary>
[NodeType("Battle/EndState")]
[Pin(PIN_IN_ACCEPT, "Accept", PinTypes.Input)]
[Pin(PIN_IN_CANCEL, "Cancel", PinTypes.Input)]
public class FlowNode_BattleEndState : FlowNode
{
    public const int PIN_IN_ACCEPT = 0, PIN_IN_CANCEL = 1;

    public override void OnActivate(int pinID)
    {
        if (SceneBattle.Instance.OrNull() is not { } scene) return;
        if (pinID == PIN_IN_ACCEPT) scene.GotoNextState();
        else if (pinID == PIN_IN_CANCEL) scene.GotoPreviousState();
    }
}
