namespace VIDA;

/// <summary>Lets the graph go on if a feature is open; else the player is told what is missing.</summary>
[NodeType("VIDA/CheckUnlockLevel", DefaultNodeColor)]
[Pin(PIN_INPUT_START_CHECK, "Check", PinTypes.Input, PIN_INPUT_START_CHECK)]
[Pin(PIN_OUTPUT_TRUE, "True", PinTypes.Output, PIN_OUTPUT_TRUE)]
[Pin(PIN_OUTPUT_FALSE, "False", PinTypes.Output, PIN_OUTPUT_FALSE)]
public class FlowNode_CheckUnlockLevel : FlowNode
{
    private const int PIN_INPUT_START_CHECK = 101;
    private const int PIN_OUTPUT_TRUE = 1001;
    private const int PIN_OUTPUT_FALSE = 1002;

    public UnlockTargets Condition;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT_START_CHECK) return;
        var player = GameManager.Instance.Player;
        ActivateOutputLinks(LevelLock.ShowLockMessage(player.Lv, player.VipRank, Condition) ? PIN_OUTPUT_FALSE : PIN_OUTPUT_TRUE);
    }
}
