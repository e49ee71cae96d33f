/*
 * Drops the suspended battle through BattleCore on pin 0 and goes on through pin 1 in the same
 * call.
 */
namespace VIDA;

/// <summary>Forgets the battle that was broken off.</summary>
[NodeType("System/RemoveSuspendData")]
[Pin(0, "Remove", PinTypes.Input, 0)]
[Pin(1, "Out", PinTypes.Output, 1)]
public class FlowNode_RemoveSuspendData : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        BattleCore.RemoveSuspendData();
        ActivateOutputLinks(1);
    }
}
