/*
 * Resets the player's preferences on pin 0 and then loads them, so that the values in memory
 * follow the reset.
 */
namespace VIDA;

[NodeType("VIDA/セーブデータリセット")]
[Pin(0, "Reset", PinTypes.Input, 0)]
[Pin(1, "Out", PinTypes.Output, 1)]
public class FlowNode_ResetSaveData : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        GameManager.Instance.Player.InitPlayerPrefs();
        GameManager.Instance.Player.LoadPlayerPrefs();
        ActivateOutputLinks(1);
    }
}
