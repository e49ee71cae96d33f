namespace VIDA;

/// <summary>Passes the buttons of a screen on to the battle.</summary>
[NodeType("Battle/EndState")]
[Pin(0, "Accept", PinTypes.Input)]
[Pin(1, "Cancel", PinTypes.Input)]
public class FlowNode_BattleEndState : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (SceneBattle.Instance.OrNull() is not { } scene) return;
        if (pinID == 0) scene.GotoNextState();
        else if (pinID == 1) scene.GotoPreviousState();
    }
}
